import type { StylePart } from '@/kit/css'
import type { ExitNoticeDeviceExcavator } from '@/services/apis/types'
import { MachineCardExcavator } from './MachineCardExcavator'

type Props = {
  detail?: ExitNoticeDeviceExcavator | null
  /** Shows what the inspection found. */
  toCheckDetail?: (detail: ExitNoticeDeviceExcavator) => unknown
  /** Inspects the machine. */
  toCheck?: (detail: ExitNoticeDeviceExcavator) => unknown
  disabled?: boolean
  style?: StylePart
}

/** A machine that leaves an excavator merchant's customer, to be inspected or looked up. */
export function ExitDeviceCardExcavator({ detail, toCheckDetail, toCheck, disabled = false, style }: Props) {
  const machine = detail ?? {}
  const { skuName, tags, hasChecked, deviceInstance } = machine
  const open = () => (hasChecked ? toCheckDetail?.(machine) : toCheck?.(machine))
  return (
    <MachineCardExcavator
      skuName={skuName}
      tags={tags}
      isInspected={Boolean(hasChecked)}
      device={deviceInstance}
      style={style}
      onPress={disabled ? undefined : open}
    />
  )
}
