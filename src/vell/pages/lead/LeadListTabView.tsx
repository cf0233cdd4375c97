import { useRef } from 'react'
import { valuesIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { chosenStaff, staffFilter } from '@/components/business/filter/staffFilter'
import type { StaffFilters } from '@/components/business/filter/staffFilter'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { useAuth } from '@/components/business/session/useAuth'
import { LeadVisitCard } from '@/components/business/visit/LeadVisitCard'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ParamsOf } from '@/services/routes'
import { useStore } from '@/services/store'

type Preset = Pick<ParamsOf<'/lead/list'>, 'initBds' | 'initProject' | 'defaultSearch'>
type Props = Preset & { visitType: 'VISIT' | 'AC_VISIT' }

const placeholders = {
  VISIT: '请输入客户姓名/工程名称/手机号查找',
  AC_VISIT: '请输入BD姓名/手机号查找',
}

const loadPage = pagesOf(Apis.lead.page)

/** Where the filters start, as the screen was asked to. */
function startOf({ initBds, initProject, defaultSearch }: Preset): StaffFilters {
  const search = defaultSearch || initProject?.projectName
  return { ...(search && { keyword: { value: search } }), ...chosenStaff(initBds) }
}

/** The visits of one kind. */
export function LeadListTabView({ visitType, ...preset }: Props) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { checkPermission } = useAuth()
  const list = useRef<ListHandle>(null)
  useEvent('change:lead', () => list.current?.reload())

  const staff = useRequest(Apis.customer.getSalesBdList, { query: { storeId, merchantId }, isLoading: true })
  const configs = checkPermission('FILTER_BD') ? staffFilter('维护BD', staff) : undefined
  const [filters, follow] = useFilterValues(startOf(preset))

  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder={placeholders[visitType]}
        configs={configs}
        defaultValue={startOf(preset)}
        onChange={follow}
      />
      <List
        ref={list}
        query={{
          storeId,
          merchantId,
          visitType,
          search: filters.keyword?.value,
          salesBdIds: valuesIn(filters.salesBdIds, 'id'),
        }}
        onRequest={loadPage}
        keyExtractor={(visit, index) => String(visit.id ?? index)}
        renderItem={({ item }) => <LeadVisitCard data={item} />}
      />
    </View>
  )
}
