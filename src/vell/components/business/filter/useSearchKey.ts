import { useState } from 'react'
import { useFilterValues } from './useFilterValues'

/** Too few letters find everything: until there are more, the rows stay. */
const MINIMUM = 3

/** What a list asks for of the text that is typed into its `FilterBar`. */
export function useSearchKey() {
  const [filters, follow] = useFilterValues()
  const typed = String(filters.keyword?.value ?? '').trim()
  const [searchKey, setSearchKey] = useState(typed)
  if (typed !== searchKey && (!typed || typed.length >= MINIMUM)) setSearchKey(typed)
  return [searchKey || undefined, follow] as const
}
