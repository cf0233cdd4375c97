import type { Amount } from '@/services/apis/types'

/** A figure as it came, or what stands for a missing one. */
export const figure = (value: Amount | null | undefined, missing = '-') =>
  value === null || value === undefined || value === '' ? missing : String(value)

/** Counts arrive as numbers or texts; anything else counts nothing. */
export const countOf = (value: unknown) => {
  const count = Math.trunc(Number(value))
  return Number.isFinite(count) ? count : 0
}
