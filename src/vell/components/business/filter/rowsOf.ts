import type { FilterRecord, useFilter } from '@/kit/hooks/useFilter'
import { listOf } from '@/services/listOf'

/** The rows of one level; what has no name can't be shown. */
export const rowsOf = (filter: ReturnType<typeof useFilter>, level: number) =>
  listOf<FilterRecord>(filter.retrieveOptions(level)).flatMap((item) => {
    const label: unknown = Reflect.get(item, filter.getLabelKey(level))
    return label == null ? [] : [{ item, label: String(label) }]
  })
