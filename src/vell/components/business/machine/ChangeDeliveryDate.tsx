import { Apis } from '@/services/apis'
import type { ExcavatorDevice, Id } from '@/services/apis/types'
import { ChangeMachineDay } from './ChangeMachineDay'

const { queryDeviceBillingConfirm, updateDeviceDeliveryDate } = Apis.excavator.enter

/** Sets another delivery date for one machine of an entry notice. */
export function ChangeDeliveryDate(props: { device: ExcavatorDevice; noticeId?: Id | null }) {
  const { device, noticeId: noticeTicketId } = props
  const { deviceInstanceId: instanceId, deliveryDateMin: earliest, deliveryDateMax: latest } = device
  return (
    <ChangeMachineDay
      title="交付日期"
      day={device.checkTime}
      ask={async () => ({
        billing: await queryDeviceBillingConfirm({ instanceId, noticeTicketId }),
        earliest,
        latest,
      })}
      save={(deliveryDate) => updateDeviceDeliveryDate({ instanceId, noticeTicketId, deliveryDate })}
    />
  )
}
