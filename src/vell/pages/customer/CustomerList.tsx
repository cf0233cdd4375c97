import { useRef } from 'react'
import { CustomerCard } from '@/components/business/customer/CustomerCard'
import { AddButton } from '@/components/business/fields/AddButton'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { FilterValues } from '@/components/business/filter/types'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Apis } from '@/services/apis'
import type { QueryCondition } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { choiceOf, conditionsIn, criteriaOf } from './conditions'
import { useKeyMarks } from './useKeyMarks'

type Props = ScreenProps<'/customer'>

/** The merchant's customers. */
export default function CustomerList({ navigation, route, kind = 'standard' }: Props) {
  const { initKeyword, initBds } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(Apis.customer.getFilterList, {
    query: { storeId, merchantId, canViewPlatformBd: true },
  })
  useFocus(() => omega.onEvent('rizad_crm_customer_list_sw'))

  // The server alone knows by which filter somebody's customers are found.
  const isAwaited = phase === 'loading' && listOf(initBds).length > 0
  return (
    <Page>
      <Header
        Right={
          <Authenticator code="CUSTOMER_ADD">
            <AddButton label="新增客户" onPress={() => navigation.push('/customer/form')} />
          </Authenticator>
        }
      />
      {isAwaited ? (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      ) : (
        <Customers
          kind={kind}
          conditions={data}
          start={{ ...choiceOf(data, initBds), ...(initKeyword && { keyword: { value: initKeyword } }) }}
        />
      )}
    </Page>
  )
}

type CustomersProps = { kind: CustomerKind; conditions?: QueryCondition[] | null; start: FilterValues }

function Customers({ kind, conditions, start }: CustomersProps) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const list = useRef<ListHandle>(null)
  const [filters, follow] = useFilterValues(start)
  const { withMark, toggle } = useKeyMarks()
  const isStandard = kind === 'standard'

  const reload = () => list.current?.reload()
  useEvent('refresh:customer', reload)
  useEvent('refresh:after-handover-customer', () => {
    if (isStandard) reload()
  })

  const queryConditions = conditionsIn(filters)
  return (
    <>
      <FilterBar
        searchable
        placeholder="请输入客户姓名/企业/手机号查找"
        extraConfigs={criteriaOf(conditions)}
        defaultValue={start}
        showInnerSelected={queryConditions.length > 0}
        onChange={follow}
      />
      <List
        ref={list}
        query={{ storeId, merchantId, search: filters.keyword?.value, queryConditions }}
        onRequest={pagesOf(Apis.customer.page)}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => (
          <CustomerCard
            data={withMark(item)}
            kind={kind}
            onMark={isStandard ? () => toggle(item) : undefined}
          />
        )}
      />
    </>
  )
}
