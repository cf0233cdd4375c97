/*
 * Gives the machine tiles of a notice their common frame, and the days in them a common row. The
 * caller's facts go in as children on the left, and the inspection badge sits to their right
 * unless it is switched off. LeaseDay is used inside those children and puts the control for a
 * change next to the date.
 */
import type { ReactNode } from 'react'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { dayText } from '@/services/dates'
import { Authenticator } from '../session/Authenticator'
import { DeviceCardFrame } from './DeviceCardFrame'
import type { DeviceCardFrameProps } from './DeviceCardFrame'
import { InspectionBadge } from './InspectionBadge'
import type { Inspection } from './InspectionBadge'
import { MachineFact } from './MachineFact'

export type LeasedMachineProps = DeviceCardFrameProps &
  Inspection & { showCheckResult?: boolean | null; children?: ReactNode }

/** A machine in an excavator merchant's notice. It can be pressed once it is inspected. */
export function LeasedMachine(props: LeasedMachineProps) {
  // `onPress` is taken out here so that it can't reach the frame with the other props: an
  // uninspected machine must get undefined instead.
  const { isChecked, checkResultErrNum, showCheckResult = true, onPress, children, ...frame } = props
  return (
    <DeviceCardFrame {...frame} onPress={isChecked ? onPress : undefined}>
      <View style="row items-center gap-4">
        <View style="flex-1 gap-8">{children}</View>
        {showCheckResult ? (
          <InspectionBadge isChecked={isChecked} checkResultErrNum={checkResultErrNum} />
        ) : null}
      </View>
    </DeviceCardFrame>
  )
}

/** A day of a machine's lease. `change` shows only to users who may change it. */
export function LeaseDay({ label, time, change }: { label: string; time: string; change?: ReactNode }) {
  // Without `change` the permission check is not rendered at all.
  return (
    <MachineFact
      label={label}
      value={
        <View style="row items-center gap-12">
          <Text>{dayText(time)}</Text>
          {change ? <Authenticator code="ORDER_NOTICE_CHANGE_DELIVERY_TIME">{change}</Authenticator> : null}
        </View>
      }
    />
  )
}
