import type { AddressRecord, ExcavatorNotice, NoticePerson } from '@/services/apis/types'
import { noticeKinds } from './noticeKinds'
import { NoticeHead } from './NoticeHead'
import { CallLine, NoticeLine } from './NoticeLine'

type Props = { notice: ExcavatorNotice; site?: AddressRecord | null; receiver?: NoticePerson | null }

/** The head of an excavator merchant's entry or exit notice. */
export function ExcavatorNoticeHead({ notice, site, receiver }: Props) {
  const { orderId, orderCode, noticeTypeDesc, salesBdName, salesBdPhone } = notice
  return (
    <NoticeHead
      isDone={notice.processCode === 40}
      status={notice.processDesc}
      cancelRemark={notice.cancelRemark}
      projectName={notice.projectName}
      address={site?.fullAddress}
      place={site}
      // For excavator merchants the authority of entries holds for exits too.
      order={{ id: orderId, code: orderCode, authority: noticeKinds.ENTER_NOTICE.orderAuthority }}
      notice={{ label: `${noticeTypeDesc ?? ''}编号`, id: notice.noticeId }}
      seller={{ label: '租赁经理', personName: salesBdName, phoneNo: salesBdPhone }}
    >
      <CallLine label="现场接收人" person={receiver} />
      <NoticeLine text={`物流方式：${notice.logisticsMethodDesc || '-'}`} />
    </NoticeHead>
  )
}
