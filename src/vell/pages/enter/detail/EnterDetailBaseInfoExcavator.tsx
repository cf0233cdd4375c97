import { noticeKinds } from '@/components/business/notice/noticeKinds'
import { NoticeHead } from '@/components/business/notice/NoticeHead'
import { CallLine, NoticeLine } from '@/components/business/notice/NoticeLine'
import type { ExcavatorEnterNotice } from '@/services/apis/types'

/** The head of an excavator merchant's entry notice. */
export function EnterDetailBaseInfoExcavator(notice: ExcavatorEnterNotice) {
  const { useCarAddress, orderId, orderCode, noticeTypeDesc, salesBdName, salesBdPhone } = notice
  return (
    <NoticeHead
      isDone={notice.processCode === 40}
      status={notice.processDesc}
      cancelRemark={notice.cancelRemark}
      projectName={notice.projectName}
      address={useCarAddress?.fullAddress}
      place={useCarAddress}
      order={{ id: orderId, code: orderCode, authority: noticeKinds.ENTER_NOTICE.orderAuthority }}
      notice={{ label: `${noticeTypeDesc ?? ''}编号`, id: notice.noticeId }}
      seller={{ label: '租赁经理', personName: salesBdName, phoneNo: salesBdPhone }}
    >
      <CallLine label="现场接收人" person={notice.receiverOnSite} />
      <NoticeLine text={`物流方式：${notice.logisticsMethodDesc || '-'}`} />
    </NoticeHead>
  )
}
