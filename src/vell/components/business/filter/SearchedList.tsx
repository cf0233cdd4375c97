import { useRef } from 'react'
import type { ReactNode } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import type { OnRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import type { HeldId } from '@/services/apis/types'
import type { Signal } from '@/services/events'
import { FilterBar } from './FilterBar'
import { useSearchKey } from './useSearchKey'

type Props<Row, Query extends object> = {
  placeholder: string
  /** How many letters begin a search. */
  minimum?: number
  /** What decides beside the search which rows come. */
  query: Query
  onRequest: OnRequest<Row, Query & { searchKey?: string }>
  /** Tells that rows have changed. */
  event: Signal
  idOf: (row: Row) => HeldId
  renderRow: (row: Row) => ReactNode
}

/** A tab's rows under a search box. Whoever comes back from one that he has changed stays at its place. */
export function SearchedList<Row, Query extends object>(props: Props<Row, Query>) {
  const { placeholder, minimum, query, onRequest, event, idOf, renderRow } = props
  const list = useRef<ListHandle>(null)
  useEvent(event, () => list.current?.reload())
  const [searchKey, follow] = useSearchKey(minimum)
  return (
    <View style="flex-1">
      <FilterBar searchable placeholder={placeholder} onChange={(values) => follow(values)} />
      <List
        ref={list}
        query={{ ...query, searchKey }}
        onRequest={onRequest}
        keyExtractor={(row, index) => String(idOf(row) ?? index)}
        renderItem={({ item }) => renderRow(item)}
      />
    </View>
  )
}
