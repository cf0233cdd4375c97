import { noticeKinds } from '@/components/business/notice/noticeKinds'
import { NoticeHead } from '@/components/business/notice/NoticeHead'
import { CallLine, NoticeLine } from '@/components/business/notice/NoticeLine'
import type { ExitNoticeExcavator } from '@/services/apis/types'

/** The head of an excavator merchant's exit notice. */
export function ExitDetaiBaseInfoExcavator(notice: ExitNoticeExcavator) {
  const { projectAddress, orderId, orderCode, noticeTypeDesc, salesBdName, salesBdPhone } = notice
  return (
    <NoticeHead
      isDone={notice.processCode === 40}
      status={notice.processDesc}
      cancelRemark={notice.cancelRemark}
      projectName={notice.projectName}
      address={projectAddress?.fullAddress}
      place={projectAddress}
      // Entries and exits share the authority here.
      order={{ id: orderId, code: orderCode, authority: noticeKinds.ENTER_NOTICE.orderAuthority }}
      notice={{ label: `${noticeTypeDesc ?? ''}编号`, id: notice.noticeId }}
      seller={{ label: '租赁经理', personName: salesBdName, phoneNo: salesBdPhone }}
    >
      <CallLine
        label="现场接收人"
        person={{ personName: notice.contactName, phoneNo: notice.contactPhone }}
      />
      <NoticeLine text={`物流方式：${notice.logisticsMethodDesc || '-'}`} />
    </NoticeHead>
  )
}
