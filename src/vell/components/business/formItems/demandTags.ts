import type { DemandLine } from '@/services/apis/types'

/** The tags in a demand line's `extInfo`; none when the text cannot be read. */
export function demandTags({ extInfo }: DemandLine): string[] {
  try {
    const info = JSON.parse(extInfo ?? 'null') as { deviceTags?: unknown } | null
    return Array.isArray(info?.deviceTags) ? info.deviceTags : []
  } catch {
    return []
  }
}
