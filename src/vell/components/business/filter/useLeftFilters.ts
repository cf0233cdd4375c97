import { useEffect, useRef, useState } from 'react'

/**
 * A filter bar's values once the user is done with them: 300 ms after its panel has closed or its search box was
 * left. `keep` hears every change, `commit` makes the newest count.
 */
export function useLeftFilters<Values extends object>() {
  const [values, setValues] = useState({} as Values)
  const newest = useRef(values)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const keep = (next: Values) => void (newest.current = next)
  const commit = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setValues(newest.current), 300)
  }
  return { values, keep, commit }
}
