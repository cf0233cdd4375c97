import { useState } from 'react'
import { useFilterValues } from './useFilterValues'

/**
 * What a list asks for of the text that is typed into its `FilterBar`. Too few letters find everything: until there
 * are `minimum`, the rows stay.
 */
export function useSearchKey(minimum = 3) {
  const [filters, follow] = useFilterValues()
  const typed = String(filters.keyword?.value ?? '').trim()
  const [searchKey, setSearchKey] = useState(typed)
  if (typed !== searchKey && (!typed || typed.length >= minimum)) setSearchKey(typed)
  return [searchKey || undefined, follow] as const
}
