import type { Amount } from '@/services/apis/types'

/** A figure as it came, or what stands for a missing one. */
export const figure = (value: Amount | null | undefined, missing = '-') =>
  value === null || value === undefined || value === '' ? missing : String(value)
