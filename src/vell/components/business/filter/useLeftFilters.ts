import { useRef, useState } from 'react'
import { useDebounce } from '@/kit/hooks/useDebounce'

/**
 * A filter bar's values once the user is done with them, debounced: 300 ms after its panel has closed or its search box
 * was left. `keep` hears every change, `commit` makes the newest count.
 */
export function useLeftFilters<Values extends object>() {
  const [values, setValues] = useState({} as Values)
  const newest = useRef(values)
  const debounce = useDebounce(300)

  const keep = (next: Values) => void (newest.current = next)
  const commit = () => debounce(() => setValues(newest.current))
  return { values, keep, commit }
}
