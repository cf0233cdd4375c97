import { useState } from 'react'
import { useDebounce } from '@/kit/hooks/useDebounce'
import type { FilterValues } from './types'

/**
 * The bar's values for a list's query. Debounced: they follow 300 ms after the last change unless told.
 *
 *     const [filters, follow] = useFilterValues<ValuesOf<typeof configs>>()
 */
export function useFilterValues<Values extends object = FilterValues>(initial = {} as Values, wait = 300) {
  const [values, setValues] = useState(initial)
  const debounce = useDebounce(wait)
  const follow = (next: Values) => debounce(() => setValues(next))
  return [values, follow] as const
}
