import { Apis } from '@/services/apis'
import type { ExitNoticeDeviceExcavator, HeldId } from '@/services/apis/types'
import { ChangeMachineDay } from './ChangeMachineDay'

const { queryDeviceBillingConfirm, leaseEndDateRule, editEstimatedLeaseEndDate } = Apis.excavator.exit

/** Sets another day on which the lease of one machine ends. */
export function ChangeLeaseEnd(props: { device: ExitNoticeDeviceExcavator; noticeId: HeldId }) {
  const { device, noticeId } = props
  const { serviceOrderId, leaseEndDate } = device
  return (
    <ChangeMachineDay
      title="退租日期"
      day={leaseEndDate}
      success="修改成功"
      ask={async () => {
        const billing = await queryDeviceBillingConfirm({ serviceOrderId })
        const rule = await leaseEndDateRule({ serviceOrderId })
        return { billing, earliest: rule?.begin, latest: rule?.end }
      }}
      save={(day) => editEstimatedLeaseEndDate({ noticeId, serviceOrderId, leaseEndDate: day })}
    />
  )
}
