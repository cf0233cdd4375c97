import { kindOf, noticeKinds } from '@/components/business/notice/noticeKinds'
import type { NoticeTicket } from '@/services/apis/types'

/** Times as the pickers give them, without seconds. */
export type Times = { enterSiteTime?: string; releaseTime?: string; exitSiteTime?: string }

const full = (time?: string) => (time ? `${time}:00` : null)

/** What changes with the picked times, and the moment that the merchant's rules are asked about. */
export function changeOf({ noticeType }: NoticeTicket, { enterSiteTime, releaseTime, exitSiteTime }: Times) {
  return kindOf(noticeType) === 'EXIT_NOTICE'
    ? { releaseTime: full(releaseTime), exitSiteTime: full(exitSiteTime), command: '3' }
    : { enterSiteTime: full(enterSiteTime), command: '1' }
}

/** Whether the notice has the times of a change. */
const isPlanned = (notice: NoticeTicket, change: ReturnType<typeof changeOf>) =>
  kindOf(notice.noticeType) === 'ENTER_NOTICE'
    ? change.enterSiteTime === notice.estimatedEnterTime
    : change.releaseTime === notice.releaseTime && change.exitSiteTime === notice.estimatedExitTime

/** Why there is nothing to send. */
export const complaintOf = (notice: NoticeTicket, times: Times) =>
  isPlanned(notice, changeOf(notice, times))
    ? `${noticeKinds[kindOf(notice.noticeType)].word}时间未修改`
    : undefined

/** What the server is told about a time as soon as it is picked. */
export const checkedTimes = ({ enterSiteTime, releaseTime, exitSiteTime }: Times) => ({
  enterSiteTime: full(enterSiteTime),
  exitSiteTime: full(releaseTime ?? exitSiteTime),
})
