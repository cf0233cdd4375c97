import { kindOf } from '@/components/business/notice/noticeKinds'
import type { NoticeTicket } from '@/services/apis/types'

/** As the pickers give them, down to the minute. */
export type Times = { enterSiteTime?: string; releaseTime?: string; exitSiteTime?: string }

const full = (time?: string) => (time ? `${time}:00` : null)

/** What changes with the picked times, and the moment that the merchant's rules are asked about. */
export function changeOf({ noticeType }: NoticeTicket, { enterSiteTime, releaseTime, exitSiteTime }: Times) {
  return kindOf(noticeType) === 'EXIT_NOTICE'
    ? { releaseTime: full(releaseTime), exitSiteTime: full(exitSiteTime), command: '3' }
    : { enterSiteTime: full(enterSiteTime), command: '1' }
}

/** Why there is nothing to send. */
export function complaintOf(notice: NoticeTicket, times: Times) {
  const { enterSiteTime, releaseTime, exitSiteTime } = changeOf(notice, times)
  if (kindOf(notice.noticeType) === 'ENTER_NOTICE') {
    return enterSiteTime === notice.estimatedEnterTime ? '进场时间未修改' : undefined
  }
  const isSame = releaseTime === notice.releaseTime && exitSiteTime === notice.estimatedExitTime
  return isSame ? '退场时间未修改' : undefined
}

/** What the server is told about a time as soon as it is picked. */
export const checkedTimes = ({ enterSiteTime, releaseTime, exitSiteTime }: Times) => ({
  enterSiteTime: full(enterSiteTime),
  exitSiteTime: full(releaseTime ?? exitSiteTime),
})
