import type { Source } from '@/kit/ListStatus'
import { listOf } from '@/services/listOf'

/** The records of a `useRequest` as a filter's options. */
export const optionsFrom = <Row extends object>(source: Source & { data?: Row[] | null }) => ({
  options: listOf(source.data),
  source,
})
