import type { FilterPath } from '@/kit/hooks/useFilter'
import type { Choice, FilterValue } from './types'

export const pathsOf = (value?: FilterValue | null) =>
  Array.isArray(value?.data) ? (value.data as FilterPath[]) : undefined

/** The rows chosen in a filter: the last one of each path. */
const chosenIn = <Row extends object>(choice?: Choice<Row> | null) =>
  (pathsOf(choice) ?? []).flatMap((path) => path.slice(-1)) as Row[]

type ValueIn<Row, Key extends keyof Row> = NonNullable<Row[Key]>

/**
 * For a query: that member of every chosen row, or nothing when none is chosen, so that the parameter is left out.
 *
 *     salesBdIds: valuesIn(filters.salesBdIds, 'id')
 *
 * A region's codes and names stand in its `value`.
 */
export function valuesIn<Row extends object, Key extends keyof Row>(
  choice: Choice<Row> | null | undefined,
  key: Key,
): ValueIn<Row, Key>[] | undefined {
  const isBare = !pathsOf(choice) && choice?.value !== undefined
  const values = isBare ? [choice.value as Row[Key]] : chosenIn(choice).map((row) => row[key])
  const known = values.filter((value) => value != null) as ValueIn<Row, Key>[]
  return known.length ? known : undefined
}

/** Like `valuesIn`, for a filter that takes one choice. */
export const valueIn = <Row extends object, Key extends keyof Row>(
  choice: Choice<Row> | null | undefined,
  key: Key,
) => valuesIn(choice, key)?.at(-1)
