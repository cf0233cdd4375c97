import { useState } from 'react'
import type { ReactNode } from 'react'
import type { OnRequest } from '@/kit/hooks/usePagedList'
import { List } from '@/kit/List'
import type { ListProps } from '@/kit/List'
import { View } from '@/kit/View'
import type { HeldId } from '@/services/apis/types'
import type { Strange } from '@/services/request/endpoint'
import { FilterBar } from './FilterBar'
import type { FilterBarProps } from './FilterBar'
import type { CriteriaConfigs, FilterConfigs, ValuesOf } from './types'
import { useFilterValues } from './useFilterValues'

type Props<Filters, Criteria, Row, Query extends object, Asked> = Pick<
  FilterBarProps<Filters, Criteria>,
  'placeholder' | 'configs' | 'extraConfigs'
> &
  Pick<ListProps<Row, Query>, 'ref' | 'reloadOn' | 'ListHeaderComponent' | 'ListEmptyComponent'> & {
    /** What is chosen at first. */
    start?: NoInfer<ValuesOf<Filters, Criteria>>
    /** How many letters begin a search: until there are so many, the rows stay. */
    minimum?: number
    /** How many milliseconds after the last change the rows follow. */
    wait?: number
    /** All that decides which rows come, the choices and what else the list asks for. */
    query: (filters: NoInfer<ValuesOf<Filters, Criteria>>) => Asked & Strange<Asked, NoInfer<Query>>
    onRequest: OnRequest<Row, Query>
    idOf: (row: Row) => HeldId
    renderRow: (row: Row) => ReactNode
  }

/** Rows under the filters and the search box that narrow them. */
export function FilteredList<
  Row,
  Query extends object,
  Asked extends Query,
  Filters extends FilterConfigs = Record<never, never>,
  Criteria extends CriteriaConfigs = Record<never, never>,
>(props: Props<Filters, Criteria, Row, Query, Asked>) {
  const {
    placeholder,
    configs,
    extraConfigs,
    start,
    minimum = 0,
    wait,
    query,
    idOf,
    renderRow,
    ...list
  } = props
  const [filters, follow] = useFilterValues<ValuesOf<Filters, Criteria>>(start, wait)
  const [keyword, setKeyword] = useState(filters.keyword)
  const typed = String(filters.keyword?.value ?? '').trim() // links may bring a phone as a number
  if (filters.keyword !== keyword && (!typed || typed.length >= minimum)) setKeyword(filters.keyword)
  return (
    <View style="flex-1">
      <FilterBar<Filters, Criteria>
        searchable
        placeholder={placeholder}
        configs={configs}
        extraConfigs={extraConfigs}
        defaultValue={start}
        onChange={follow}
      />
      <List
        {...list}
        query={query({ ...filters, keyword })}
        keyExtractor={(row, index) => String(idOf(row) ?? index)}
        renderItem={({ item }) => renderRow(item)}
      />
    </View>
  )
}
