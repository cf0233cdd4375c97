import type { Amount } from '@/services/apis/types'

/** An amount as a number; 0 for what is none. */
export function numberOf(amount?: Amount | null) {
  const number = Number(amount ?? 0)
  return Number.isFinite(number) ? number : 0
}

export const sumOf = <Line>(lines: readonly Line[], amountOf: (line: Line) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0)
