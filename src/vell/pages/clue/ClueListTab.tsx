import { valueIn, valuesIn } from '@/components/business/filter/chosen'
import { FilteredList } from '@/components/business/filter/FilteredList'
import { optionsFrom } from '@/components/business/filter/optionsFrom'
import { chosenStaff, staffFilter } from '@/components/business/filter/staffFilter'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { ClueSearch, ClueStatus, Sparse } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ParamsOf } from '@/services/routes'
import { useStore } from '@/services/store'
import { ClueCard } from './parts/ClueCard'

type Params = NonNullable<ParamsOf<'/clue'>> & { status: ClueStatus }

const loadPage = pagesOf(async (query: Sparse<ClueSearch>) => {
  const reply = await Apis.clue.page(query)
  eventEmitter.emit('refresh:count')
  return reply
})

/** Where the filters start, as the screen was asked to. */
function presetOf({ defaultSearch, initBds, defaultTransferFilterStatus }: Params) {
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

  const owner = { storeId, merchantId }
  const staff = useRequest(Apis.user.getFilterBdList, { query: owner })
  const transferStatuses = useRequest(Apis.clue.getTransferFilterStatusList, { query: owner })

  return (
    <FilteredList
      placeholder="请输入客户姓名/手机号/工程名称查找"
      configs={{
        ...(checkAuthority('FILTER_BD') && staffFilter('维护BD', staff)),
        transferFilterStatus: {
          name: '转派状态',
          ...optionsFrom(transferStatuses),
          valueKey: 'code',
          labelKey: 'name',
          deselectionText: '所有线索',
        },
      }}
      start={presetOf(params)}
      query={({ keyword, salesBdIds, transferFilterStatus }) => ({
        ...owner,
        status,
        search: keyword?.value,
        salesBdIds: valuesIn(salesBdIds, 'id'),
        transferFilterStatus: valueIn(transferFilterStatus, 'code'),
      })}
      onRequest={loadPage}
      reloadOn={['refresh:list']}
      idOf={({ id }) => id}
      renderRow={(clue) => <ClueCard data={clue} readOnly={readOnly} />}
    />
  )
}
