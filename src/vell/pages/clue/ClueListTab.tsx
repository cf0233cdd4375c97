import { useRef } from 'react'
import { valueIn, valuesIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { optionsFrom } from '@/components/business/filter/optionsFrom'
import { chosenStaff, staffFilter } from '@/components/business/filter/staffFilter'
import type { StaffFilters } from '@/components/business/filter/staffFilter'
import type { FilterConfigs, ValuesOf } from '@/components/business/filter/types'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { useAuth } from '@/components/business/session/useAuth'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import type { Source } from '@/kit/parts/ListStatus'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ClueStatus, HeldId, TransferFilter } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ParamsOf } from '@/services/routes'
import { useStore } from '@/services/store'
import { ClueCard } from './parts/ClueCard'

type Params = NonNullable<ParamsOf<'/clue'>> & { status: ClueStatus }

const loadPage = pagesOf(async (query: { storeId: HeldId; merchantId: HeldId; status: ClueStatus }) => {
  const reply = await Apis.clue.page(query)
  eventEmitter.emit('refresh:count')
  return reply
})

const transferFilter = (statuses: Source & { data?: TransferFilter[] | null }) =>
  ({
    transferFilterStatus: {
      name: '转派状态',
      ...optionsFrom(statuses),
      valueKey: 'code',
      labelKey: 'name',
      deselectionText: '所有线索',
    },
  }) satisfies FilterConfigs

type Filters = StaffFilters & ValuesOf<ReturnType<typeof transferFilter>>

/** Where the filters start, as the screen was asked to. */
function presetOf({ defaultSearch, initBds, defaultTransferFilterStatus }: Params): Filters {
  return {
    ...(defaultSearch && { keyword: { value: defaultSearch } }),
    ...chosenStaff(initBds),
    ...(defaultTransferFilterStatus && { transferFilterStatus: { value: defaultTransferFilterStatus } }),
  }
}

/** The leads of one status. */
export function ClueListTab({ route: { params } }: { route: { params: Params } }) {
  const { status, readOnly } = params
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkAuthority } = useAuth()
  const list = useRef<ListHandle>(null)
  useEvent('refresh:list', () => list.current?.reload())

  const owner = { storeId, merchantId }
  const staff = useRequest(Apis.user.getFilterBdList, { query: owner })
  const transferStatuses = useRequest(Apis.clue.getTransferFilterStatusList, { query: owner })
  const configs: FilterConfigs = {
    ...(checkAuthority('FILTER_BD') && staffFilter('维护BD', staff)),
    ...transferFilter(transferStatuses),
  }
  const [filters, follow] = useFilterValues(presetOf(params))

  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder="请输入客户姓名/手机号/工程名称查找"
        configs={configs}
        defaultValue={presetOf(params)}
        onChange={follow}
      />
      <List
        ref={list}
        query={{
          ...owner,
          status,
          search: filters.keyword?.value,
          salesBdIds: valuesIn(filters.salesBdIds, 'id'),
          transferFilterStatus: valueIn(filters.transferFilterStatus, 'code'),
        }}
        onRequest={loadPage}
        keyExtractor={(clue, index) => String(clue.id ?? index)}
        renderItem={({ item }) => <ClueCard data={item} readOnly={readOnly} />}
      />
    </View>
  )
}
