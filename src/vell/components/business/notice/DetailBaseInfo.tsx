import type { NoticeTicket } from '@/services/apis/types'
import { minuteText } from '@/services/dates'
import { kindOf, noticeKinds } from './noticeKinds'
import { NoticeHead } from './NoticeHead'
import { CallLine, NoticeLine } from './NoticeLine'

/** The head of a store's entry or exit notice. */
export function DetailBaseInfo(notice: NoticeTicket) {
  const kind = kindOf(notice.noticeType)
  const { word, orderAuthority } = noticeKinds[kind]
  const { customerOrderId, orderCode, salesBdName, salesBdPhone, projectAddress } = notice
  return (
    <NoticeHead
      isDone={notice.noticeStatus === 'COMPLETED'}
      status={notice.noticeStatusDesc}
      cancelRemark={notice.cancelRemark}
      projectName={notice.projectName}
      address={projectAddress?.address}
      place={projectAddress}
      order={{ id: customerOrderId, code: orderCode, authority: orderAuthority }}
      notice={{ label: `${word}通知编号`, id: notice.noticeId }}
      authorizers={notice.partyBAuthorizers}
      seller={{ label: '销售BD', personName: salesBdName, phoneNo: salesBdPhone }}
    >
      {kind === 'EXIT_NOTICE' ? (
        <NoticeLine text={`计划离场时间：${minuteText(notice.estimatedExitTime)}`} />
      ) : null}
      <CallLine label="现场接收人" person={notice.constructionReceiver} separator="" />
    </NoticeHead>
  )
}
