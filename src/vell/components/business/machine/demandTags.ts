import type { DemandLine } from '@/services/apis/types'
import { recordIn } from '@/services/recordIn'

/** The tags in a demand line's `extInfo`; none when it cannot be read. It is JSON text, in orders a record. */
export function demandTags({ extInfo }: DemandLine): string[] {
  const { deviceTags } = recordIn(extInfo)
  return Array.isArray(deviceTags) ? deviceTags : []
}
