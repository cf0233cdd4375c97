/*
 * Lists the machines of one arriving line in a card, one row each, and hands a pressed row to the
 * caller as `toDetail`. The total counts the list, while the inspected number is the line's own
 * `checkedDeviceCount` and is not worked out from the rows. Each row asks `isInspected` for its
 * state.
 */
import type { StylePart } from '@/kit/css'
import type { NoticeDeviceInstance, NoticeDeviceLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { InspectionCard } from './InspectionCard'
import { InspectionRow } from './InspectionRow'
import type { InspectionMode } from './InspectionRow'

type Props = {
  detail?: NoticeDeviceLine | null
  /**
   * The row chooses `mode`; the device and the name of its type are added here.
   */
  toDetail: (pressed: {
    device: NoticeDeviceInstance
    deviceName?: string | null
    mode: InspectionMode
  }) => unknown
  style?: StylePart
}

/** `deviceTransportStatus` is kept only for machines that a carrier has brought, `deviceChecked` for the others. */
export const isInspected = ({ deviceTransportStatus, deviceChecked }: NoticeDeviceInstance) =>
  deviceTransportStatus === 'VERIFIED' || deviceChecked === true

/** The machines of one type that come onto a site, to be inspected there. */
export function DeviceCardEnter({ detail, toDetail, style }: Props) {
  // A line that is still absent has to give an array too, since its length and its rows are read
  // below.
  const machines = listOf(detail?.deviceInstanceList)
  const deviceName = detail?.customerSellItemDevice?.customerSellItemName
  return (
    <InspectionCard
      title={deviceName}
      total={machines.length}
      checked={detail?.checkedDeviceCount}
      style={style}
    >
      {machines.map((device, index) => (
        <InspectionRow
          key={device.deviceInstanceId ?? index}
          index={index}
          machine={device}
          isChecked={isInspected(device)}
          checkResultErrNum={device.enterCheckResultErrNum}
          isLast={index === machines.length - 1}
          onPress={(mode) => toDetail({ device, deviceName, mode })}
        />
      ))}
    </InspectionCard>
  )
}
