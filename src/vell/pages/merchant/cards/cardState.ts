import { styleVariables } from '@/kit/css'
import type { CardInstance } from '@/services/apis/types'

type CardState = { color?: string; timeLabel?: string; time?: string | null; days?: string; count?: string }

const over = '#A4A8B6'

/** What a card says of its time, and the colour of its stamp. */
export function cardState(card: CardInstance): CardState {
  switch (card.instanceStatus) {
    case 1: {
      const count = String(card.cardInfo?.effectDay ?? '-')
      return {
        color: styleVariables.colorWarning,
        timeLabel: '购卡时间',
        time: card.purchaseTime,
        days: `有效期${count}天`,
        count,
      }
    }
    case 2: {
      const count = card.leaveDay == null ? undefined : String(card.leaveDay)
      return {
        color: styleVariables.colorSuccess,
        timeLabel: '有效期至',
        time: card.invalidTime,
        ...(count && { days: `剩${count}天`, count }),
      }
    }
    case 3: {
      const times = [card.effectTime, card.invalidTime]
      const time = times.some(Boolean) ? times.map((end) => end || '?').join('-') : undefined
      return { color: over, timeLabel: '有效期', time }
    }
    case 4:
      return { color: over, timeLabel: '退款时间', time: card.refundTime }
    default:
      return {}
  }
}

/** The cities and machines whose leads a card serves. */
export const scopeTexts = (info: CardInstance['cardInfo']) =>
  [info?.useCityScopeDesc, info?.useCategoryScopeDesc].filter(Boolean)
