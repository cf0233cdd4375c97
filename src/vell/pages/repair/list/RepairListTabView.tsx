import { useRef } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { useSearchKey } from '@/components/business/filter/useSearchKey'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import { RepairCard } from './RepairCard'

const loadPage = pagesOf((query: { status: string; searchKey?: string }) => {
  if (query.searchKey) omega.onEvent('osr_search_CK', { keyword: query.searchKey })
  return Apis.repair.page(query)
})

/** The repairs of one tab. */
export function RepairListTabView({ status }: { status: string }) {
  const list = useRef<ListHandle>(null)
  useEvent('refresh:list:repair', () => list.current?.refresh())

  const [searchKey, follow] = useSearchKey()
  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder="可输入自编号、出厂编号、设备名称、二维码ID"
        onChange={(values) => follow(values)}
      />
      <List
        ref={list}
        query={{ status, searchKey }}
        onRequest={loadPage}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => <RepairCard data={item} />}
      />
    </View>
  )
}
