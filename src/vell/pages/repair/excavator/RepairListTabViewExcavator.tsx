import { useRef } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { useSearchKey } from '@/components/business/filter/useSearchKey'
import { RepairCard } from '@/components/business/repair/RepairCard'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { constants } from '@/services/constants'

const kind = {
  bizGroup: constants.common.businessGroup.RENTALS,
  bizType: constants.common.businessType.EXCAVATOR,
}

/** The repairs of one tab. */
export function RepairListTabViewExcavator({ statusList }: { statusList: Id[] }) {
  const list = useRef<ListHandle>(null)
  useEvent('refresh:list:repair', () => list.current?.refresh())
  const [searchKey, follow] = useSearchKey(1)
  return (
    <View style="flex-1">
      <FilterBar searchable placeholder="搜索出厂编号、二维码ID" onChange={(values) => follow(values)} />
      <List
        ref={list}
        query={{ ...kind, statusList, searchKey }}
        onRequest={pagesOf(Apis.excavator.repair.page)}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => <RepairCard data={item} />}
      />
    </View>
  )
}
