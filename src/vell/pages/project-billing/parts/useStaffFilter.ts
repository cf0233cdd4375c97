import { optionsOf } from '@/components/business/filter/optionsOf'
import type { FilterConfigs, ValuesOf } from '@/components/business/filter/types'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { SalesPerson } from '@/services/apis/types'
import { useStore } from '@/services/store'

const staffFilter = (options?: SalesPerson[]) =>
  ({
    salesBdIds: { name: '全部销售', options, labelKey: 'name', valueKey: 'id', multiple: true },
  }) satisfies FilterConfigs

export type StaffFilters = ValuesOf<ReturnType<typeof staffFilter>>

/** The filter by sales staff, for those who may see the others' customers. */
export function useStaffFilter(): FilterConfigs {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const canFilter = Boolean(useAuth().checkAuthority('FILTER_BD'))
  const staff = useRequest(Apis.customer.getSalesBdList, {
    query: { storeId, merchantId },
    isLoading: true,
    manual: !canFilter,
  })
  return canFilter ? staffFilter(optionsOf(staff)) : {}
}
