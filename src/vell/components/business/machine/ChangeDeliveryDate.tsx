import dayjs from 'dayjs'
import { useRef, useState } from 'react'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { DatePicker } from '@/kit/overlays/DatePicker'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Apis } from '@/services/apis'
import type { DeviceBilling, ExcavatorDevice, Id } from '@/services/apis/types'

const { queryDeviceBillingConfirm, updateDeviceDeliveryDate } = Apis.excavator.enter

const dayOf = (time?: string | null) => {
  const day = dayjs(time ?? null)
  return day.isValid() ? day.format('YYYY-MM-DD') : undefined
}

/** The machine's day of delivery, or today; never one that the server would refuse. */
function startingDay({ checkTime, deliveryDateMin, deliveryDateMax }: ExcavatorDevice) {
  const day = dayOf(checkTime) ?? dayjs().format('YYYY-MM-DD')
  const [earliest = day, latest = day] = [dayOf(deliveryDateMin), dayOf(deliveryDateMax)]
  return day < earliest ? earliest : day > latest ? latest : day
}

function warningFor(billing?: DeviceBilling | null) {
  if (!billing?.hasBilling) return '修改交付日期，该设备的费用将会重新计算'
  return billing.hasConfirmed
    ? '该设备费用已账单确认，修改交付日期，该设备的费用将会重新计算，并需重新确认账单'
    : '该设备费用已生成账单，修改交付日期，该设备的费用将会重新计算，并更新账单'
}

/** Sets another delivery date for one machine of an entry notice, and says what that does to its bill. */
export function ChangeDeliveryDate(props: { device: ExcavatorDevice; noticeId?: Id | null }) {
  const { device, noticeId: noticeTicketId } = props
  const { deviceInstanceId: instanceId, deliveryDateMin, deliveryDateMax } = device
  const sheet = useRef<ModalHandle>(null)
  const [billing, setBilling] = useState<DeviceBilling | null>()
  const [deliveryDate, setDeliveryDate] = useState('')

  const { submit: ask } = useSubmit(queryDeviceBillingConfirm, {
    onDone(reply) {
      setBilling(reply)
      setDeliveryDate(startingDay(device))
      sheet.current?.show()
    },
  })
  const { submit: update } = useSubmit(updateDeviceDeliveryDate, { events: ['ENTER_NOTICE_DETAIL_REFRESH'] })

  return (
    <>
      <Button type="flat" hitSlop={12} onPress={() => ask({ instanceId, noticeTicketId })}>
        修改
      </Button>
      <ModalBottom
        ref={sheet}
        type="confirm"
        title="交付日期"
        gestureDisabled
        onConfirm={() => update({ instanceId, noticeTicketId, deliveryDate })}
      >
        <Banner type="warning" noIcon>
          {warningFor(billing)}
        </Banner>
        <DatePicker
          value={deliveryDate}
          afterDate={deliveryDateMin ?? undefined}
          beforeDate={deliveryDateMax ?? undefined}
          onChange={({ formattedValue }) => setDeliveryDate(formattedValue)}
        />
      </ModalBottom>
    </>
  )
}
