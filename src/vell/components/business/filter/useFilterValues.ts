import { useEffect, useRef, useState } from 'react'
import type { FilterValues } from './types'

/**
 * The bar's values for a list's query. They follow 300 ms after the last change unless told, not at every key.
 *
 *     const [filters, follow] = useFilterValues<ValuesOf<typeof configs>>()
 */
export function useFilterValues<Values extends object = FilterValues>(initial = {} as Values, wait = 300) {
  const [values, setValues] = useState(initial)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const follow = (next: Values) => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setValues(next), wait)
  }
  return [values, follow] as const
}
