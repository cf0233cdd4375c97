import { valuesIn } from '@/components/business/filter/chosen'
import { FilteredList } from '@/components/business/filter/FilteredList'
import { chosenStaff, staffFilter } from '@/components/business/filter/staffFilter'
import type { StaffFilters } from '@/components/business/filter/staffFilter'
import { useAuth } from '@/components/business/session/useAuth'
import { LeadVisitCard } from '@/components/business/visit/LeadVisitCard'
import { useRequest } from '@/kit/hooks/useRequest'
import { pagesOf } from '@/kit/pagesOf'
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
  const staff = useRequest(Apis.customer.getSalesBdList, { query: { storeId, merchantId }, isLoading: true })
  return (
    <FilteredList
      placeholder={placeholders[visitType]}
      configs={checkPermission('FILTER_BD') ? staffFilter('维护BD', staff) : undefined}
      start={startOf(preset)}
      query={({ keyword, salesBdIds }) => ({
        storeId,
        merchantId,
        visitType,
        search: keyword?.value,
        salesBdIds: valuesIn(salesBdIds, 'id'),
      })}
      onRequest={loadPage}
      reloadOn={['change:lead']}
      idOf={({ id }) => id}
      renderRow={(visit) => <LeadVisitCard data={visit} />}
    />
  )
}
