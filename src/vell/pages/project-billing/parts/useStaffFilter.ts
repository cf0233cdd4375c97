import { staffFilter } from '@/components/business/filter/staffFilter'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { useStore } from '@/services/store'

/** The filter by sales staff, for those who may see the others' customers. */
export function useStaffFilter() {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const canFilter = Boolean(useAuth().checkAuthority('FILTER_BD'))
  const staff = useRequest(Apis.customer.getSalesBdList, {
    query: { storeId, merchantId },
    isLoading: true,
    manual: !canFilter,
  })
  return canFilter ? staffFilter('全部销售', staff) : undefined
}
