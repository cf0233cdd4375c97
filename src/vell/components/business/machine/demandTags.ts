import type { DemandLine } from '@/services/apis/types'

/** The tags in a demand line's `extInfo`; none when the text cannot be read. Orders bring the record itself. */
export function demandTags({ extInfo }: DemandLine): string[] {
  try {
    const read: unknown = typeof extInfo === 'string' ? JSON.parse(extInfo) : extInfo
    const info = read as { deviceTags?: unknown } | null | undefined
    return Array.isArray(info?.deviceTags) ? info.deviceTags : []
  } catch {
    return []
  }
}
