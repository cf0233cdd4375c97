import { styleVariables } from '@/kit/css'
import type { Amount, CardInstance } from '@/services/apis/types'

type CardState = { color?: string; timeLabel?: string; time?: string | null; days?: string; count?: string }

const over = '#E2E2E2'

const daysOf = (label: string, days: Amount | null | undefined) =>
  days != null && { days: `${label}${days}天`, count: String(days) }

/** What a card says of its time, and the colour of its stamp. */
export function cardState(card: CardInstance): CardState {
  switch (card.instanceStatus) {
    case 1:
      return {
        color: styleVariables.colorWarning,
        timeLabel: '购卡时间',
        time: card.purchaseTime,
        ...daysOf('有效期', card.cardInfo?.effectDay),
      }
    case 2:
      return {
        color: styleVariables.colorSuccess,
        timeLabel: '有效期至',
        time: card.invalidTime,
        ...daysOf('剩', card.leaveDay),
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
