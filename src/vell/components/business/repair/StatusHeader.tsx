/*
 * Turns a repair's status into the band that shows it: an icon chosen by code, the status text,
 * the merchant's own status at the side until the repair is finished, and the newest remark if
 * there is one.
 */
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Text } from '@/kit/Text'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'
import type { IconComponent } from '@/services/overlays'
import { StatusBand } from '../screen/StatusBand'

const { FINISHED, CANCEL, REJECT } = REPAIR_STATUS

/**
 * A partial table: codes without an entry get the clock where the icon is looked up.
 */
const icons: Partial<Record<number, IconComponent>> = {
  [FINISHED.code]: IconCheckCircle,
  [CANCEL.code]: IconCheckCircle,
  [REJECT.code]: IconInfoCircle,
}

type Props = { detailData?: ExcavatorRepairOrder | null }

/** Where an excavator's repair stands. */
export function StatusHeader({ detailData }: Props) {
  // `detailData` may be null while there is no record; the status then becomes NaN, finds no icon,
  // and the clock is shown.
  const { status, statusDesc, repairMerchantInfo, newestNode } = detailData ?? {}
  const Icon = icons[Number(status)] ?? IconClockCircle
  return (
    <StatusBand
      Icon={Icon}
      status={statusDesc}
      aside={Number(status) === FINISHED.code ? undefined : repairMerchantInfo?.statusDesc}
    >
      {newestNode?.remark ? <Text style="text-12 text-white">{newestNode.remark}</Text> : null}
    </StatusBand>
  )
}
