import type { DemandLine } from '@/services/apis/types'
import { recordIn } from '@/services/recordIn'

/** The tags in a demand line's `extInfo`; none when the text cannot be read. Orders bring the record itself. */
export function demandTags({ extInfo }: DemandLine): string[] {
  const { deviceTags } = recordIn(extInfo)
  return Array.isArray(deviceTags) ? deviceTags : []
}
