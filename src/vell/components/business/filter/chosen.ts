import type { FilterPath } from '@/kit/hooks/useFilter'
import type { FilterValue } from './types'

export const pathsOf = (value?: FilterValue) =>
  Array.isArray(value?.data) ? (value.data as FilterPath[]) : undefined

/** The records chosen in a filter: the last one of each path. */
export const chosenIn = <Row extends object>(value?: FilterValue) =>
  (pathsOf(value) ?? []).flatMap((path) => path.slice(-1)) as Row[]
