import { useRef } from 'react'
import { valuesIn } from '@/components/business/filter/chosen'
import { FilteredList } from '@/components/business/filter/FilteredList'
import { chosenStaff, staffFilter } from '@/components/business/filter/staffFilter'
import { BusinessCard } from '@/components/business/opportunity/BusinessCard'
import type { BusinessKind } from '@/components/business/opportunity/businessKinds'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import type { ListHandle } from '@/kit/List'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type {
  BusinessRecord,
  BusinessSearch,
  BusinessStatus,
  PresetSalesPerson,
  Sparse,
} from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { useStore } from '@/services/store'
import { lists } from './lists'
import { useBusinessChanges } from './useBusinessChanges'

type Request = PageRequest<BusinessRecord, Sparse<BusinessSearch>>
type Props = { kind: BusinessKind; status: BusinessStatus; initBds?: PresetSalesPerson[] }

async function loadPage({ page, query, setData, setHasMore }: Request) {
  const reply = await Apis.business.page({ ...query, page })
  setData(reply?.records)
  setHasMore(reply?.last === false)
  eventEmitter.emit('refresh:count')
}

/** The opportunities in one state. */
export function BusinessListTab({ kind, status, initBds }: Props) {
  const { staffFilter: filterName, scope, delay } = lists[kind]
  const { checkAuthority } = useAuth()
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const list = useRef<ListHandle>(null)
  const staff = useRequest(Apis.user.getFilterBdList, { query: { storeId, merchantId } })
  useBusinessChanges('refresh:list', () => list.current?.reload(), delay)

  return (
    <FilteredList
      ref={list}
      placeholder="请输入客户姓名/手机号/工程名称查找"
      configs={checkAuthority('FILTER_BD') ? staffFilter(filterName, staff) : undefined}
      start={chosenStaff(initBds)}
      query={({ keyword, salesBdIds }) => ({
        status,
        storeId,
        merchantId,
        ...scope,
        search: keyword?.value,
        salesBdIds: valuesIn(salesBdIds, 'id'),
      })}
      onRequest={loadPage}
      idOf={({ id }) => id}
      renderRow={(opportunity) => <BusinessCard data={opportunity} kind={kind} />}
    />
  )
}
