import { FilterListBase } from './FilterListBase'
import type { FilterPanelProps } from './types'

/** Chooses from a list, or from a tree with one column a level. */
export function FilterList({ onChange, ...props }: FilterPanelProps) {
  return (
    <FilterListBase
      {...props}
      onChange={({ data, label }) => onChange?.({ data, label, value: data.at(-1)?.at(-1) ?? {} })}
    />
  )
}
