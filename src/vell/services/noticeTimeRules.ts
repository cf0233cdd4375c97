import dayjs from 'dayjs'
import { Apis } from './apis'
import type { Id, NoticeAddress } from './apis/types'
import { tell } from './overlays'

/** Sent as it stands. */
export type TimeRuleQuery = {
  customerOrderId?: Id | null
  deliveryAddress?: NoticeAddress | null
  noticeId?: Id | null
  ticketType: 'ENTER_NOTICE' | 'EXIT_NOTICE'
  /** The chosen time, "YYYY-MM-DD HH:mm:ss". */
  preSiteTime?: string
}

/** The earliest time that the merchant's rules allow; empty when there is none. */
export async function enterExitCanStartTime(
  query: TimeRuleQuery,
): Promise<{ canStartTime?: string; canStartDate?: Date }> {
  const reply = await Apis.performance.enter.checkNoticeTimeRule({
    ...query,
    checkRuleType: 'GET_CAN_START_TIME',
  })
  const canStartTime = reply?.extendParams?.canStartTime
  return canStartTime ? { canStartTime, canStartDate: dayjs(canStartTime).toDate() } : {}
}

/** True when the chosen time is not allowed; the user has then been told why, if he is still there. */
export async function checkEnterExitTimeAlert(query: TimeRuleQuery, isStillFocused = () => true) {
  const reply = await Apis.performance.enter.checkNoticeTimeRule({
    ...query,
    checkRuleType: 'CHECK_ESTIMATE_TIME',
  })
  const { operable, noOperableMsg: text, msgSymbols } = reply ?? {}
  if (operable || !text) return false
  if (isStillFocused())
    tell({ title: '请注意', text, highlightedTexts: msgSymbols ?? [], confirmText: '知道了' })
  return true
}
