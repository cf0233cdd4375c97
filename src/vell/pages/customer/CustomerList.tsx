import { CustomerCard } from '@/components/business/customer/CustomerCard'
import { AddButton } from '@/components/business/fields/AddButton'
import { FilteredList } from '@/components/business/filter/FilteredList'
import type { CriteriaConfigs, FilterValues } from '@/components/business/filter/types'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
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

  // To show one salesman's customers the list needs the server's filters, so it waits for them.
  const isAwaited = phase !== 'idle' && listOf(initBds).length > 0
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
          criteria={phase === 'loading' ? null : criteriaOf(data)}
          start={{ ...choiceOf(data, initBds), ...(initKeyword && { keyword: { value: initKeyword } }) }}
        />
      )}
    </Page>
  )
}

type CustomersProps = { kind: CustomerKind; criteria: CriteriaConfigs | null; start: FilterValues }

function Customers({ kind, criteria, start }: CustomersProps) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { withMark, toggle } = useKeyMarks()
  const isStandard = kind === 'standard'

  return (
    <FilteredList
      placeholder="请输入客户姓名/企业/手机号查找"
      extraConfigs={criteria}
      start={start}
      query={(filters) => ({
        storeId,
        merchantId,
        search: filters.keyword?.value,
        queryConditions: conditionsIn(filters),
      })}
      onRequest={pagesOf(Apis.customer.page)}
      reloadOn={isStandard ? ['refresh:customer', 'refresh:after-handover-customer'] : ['refresh:customer']}
      idOf={({ id }) => id}
      renderRow={(customer) => (
        <CustomerCard
          data={withMark(customer)}
          kind={kind}
          onMark={isStandard ? () => toggle(customer) : undefined}
        />
      )}
    />
  )
}
