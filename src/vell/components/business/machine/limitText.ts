import { numberOf } from '@/services/numberOf'

const DEFAULT_LIMIT = 5000

/** How far apart places may lie, in words. */
export function limitText(metres?: unknown) {
  const limit = numberOf(metres) || DEFAULT_LIMIT
  return limit < 1000 ? `${limit}米` : `${Math.floor(limit / 1000)}公里`
}
