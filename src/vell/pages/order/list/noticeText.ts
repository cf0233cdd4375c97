import type { NoticeListItem } from '@/services/apis/types'
import { minuteText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import type { NoticeKind } from '@/components/business/notice/noticeKinds'

const words = {
  ENTER_NOTICE: { time: '预计进场时间', id: '进场单号' },
  EXIT_NOTICE: { time: '预计退场时间', id: '退场单号' },
}

/** Starts a new line below the text that follows "设备：", as wide as that is in a chat's font. */
const indent = `\n${' '.repeat(11)}`

/** When the machines are to come, or to leave. */
export const timeOf = (kind: NoticeKind, { enterSiteTime, releaseTime }: NoticeListItem) =>
  minuteText(kind === 'ENTER_NOTICE' ? enterSiteTime : releaseTime)

export const refitsOf = ({
  refitStoppers,
}: Partial<NonNullable<NoticeListItem['deviceRequirements']>[number]>) =>
  listOf(refitStoppers).flatMap(({ refitItemDisplayName }) => refitItemDisplayName || [])

/** A notice for somebody who has no app: to be sent in a chat. */
export function noticeText(kind: NoticeKind, notice: NoticeListItem) {
  const { projectName, projectAddress, receiverOnSite, requirementNote, noticeId } = notice
  const lines = listOf(notice.deviceRequirements).map((line) => {
    const text = `${line.customerSellItemName ?? ''} x ${line.count ?? ''}`
    const refits = kind === 'ENTER_NOTICE' ? refitsOf(line).join('  ') : ''
    return refits ? text + indent + refits : text
  })
  return [
    projectName ?? '',
    `地址：${projectAddress?.fullAddress || '-'}`,
    `接收人：${receiverOnSite?.personName || '-'}`,
    `电话：${receiverOnSite?.phoneNo || '-'}`,
    `${words[kind].time}：${timeOf(kind, notice)}`,
    `设备：${lines.join(indent)}`,
    `备注：${requirementNote || '-'}`,
    `${words[kind].id}：${noticeId ?? ''}`,
  ].join('\n')
}
