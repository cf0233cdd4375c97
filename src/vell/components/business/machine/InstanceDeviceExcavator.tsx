/*
 * Shows one machine with its factory number and, when there is one, its delivery date, as the
 * content of a LeasedMachine tile. Props that are not used here go on to that tile unchanged, so
 * pressing and the inspection badge are decided there. The control for changing the date has to
 * pass two gates: `canChangeTime` here, then the permission check inside LeaseDay.
 */
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorDevice, Id } from '@/services/apis/types'
import { ChangeDeliveryDate } from './ChangeDeliveryDate'
import { DeviceTag } from './InspectionBadge'
import { LeasedMachine, LeaseDay } from './LeasedMachine'
import type { LeasedMachineProps } from './LeasedMachine'
import { MachineFact } from './MachineFact'

type Props = LeasedMachineProps & {
  data?: ExcavatorDevice | null
  /** The entry notice, for the change of the delivery date. */
  noticeId?: Id | null
  canChangeTime?: boolean | null
  /**
   * The default of true stands in for undefined only; an explicit null hides the day just as false
   * does.
   */
  showCheckTime?: boolean | null
}

/** A machine that comes to an excavator merchant's customer. */
export function InstanceDeviceExcavator(props: Props) {
  const { data, noticeId, canChangeTime, showCheckTime = true, ...card } = props
  const { factoryNo, coordination, checkTime } = data ?? {}
  return (
    <LeasedMachine {...card}>
      <MachineFact
        label="设备编号"
        value={
          <View style="row items-center gap-8">
            <Text style={{ flexShrink: 1 }}>{factoryNo || '-'}</Text>
            {coordination ? <DeviceTag>外协</DeviceTag> : null}
          </View>
        }
      />
      {showCheckTime && checkTime ? (
        <LeaseDay
          label="交付日期"
          time={checkTime}
          change={canChangeTime ? <ChangeDeliveryDate device={data ?? {}} noticeId={noticeId} /> : null}
        />
      ) : null}
    </LeasedMachine>
  )
}
