import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

/** "1天1小时": minutes as drivers say them, in figures and words. */
export function travelTime(duration?: Amount | null): string[] {
  const minutes = Math.max(0, Math.trunc(numberOf(duration)))
  const parts = [
    [Math.trunc(minutes / 1440), '天'],
    [Math.trunc(minutes / 60) % 24, '小时'],
    [minutes % 60, '分钟'],
  ].filter(([figure]) => figure)
  return (parts.length ? parts : [[0, '分钟']]).flat().map(String)
}
