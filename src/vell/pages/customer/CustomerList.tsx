import { useRef } from 'react'
import { CustomerCard } from '@/components/business/customer/CustomerCard'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { conditionsIn, criteriaOf } from './conditions'
import { useKeyMarks } from './useKeyMarks'

type Props = ScreenProps<'/customer'> & { kind?: CustomerKind }

/** The merchant's customers. */
export default function CustomerList({ navigation, route, kind = 'standard' }: Props) {
  const { initKeyword } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const list = useRef<ListHandle>(null)
  const start = initKeyword ? { keyword: { value: initKeyword } } : {}
  const [filters, follow] = useFilterValues(start)
  const conditions = useRequest(Apis.customer.getFilterList, {
    query: { storeId, merchantId, canViewPlatformBd: true },
  })
  const { withMark, toggle } = useKeyMarks()
  const isStandard = kind === 'standard'

  const reload = () => list.current?.refresh()
  useEvent('refresh:customer', reload)
  useEvent('refresh:after-handover-customer', () => {
    if (isStandard) reload()
  })
  useFocus(() => omega.onEvent('rizad_crm_customer_list_sw'))

  const queryConditions = conditionsIn(filters)
  return (
    <Page>
      <Header
        title="客户"
        Right={
          <Authenticator code="CUSTOMER_ADD">
            <Button
              type="flat"
              aria-label="新增客户"
              hitSlop={10}
              onPress={() => navigation.push('/customer/form')}
            >
              <IconAddCircle width={24} height={24} style={css('text-1')} />
            </Button>
          </Authenticator>
        }
      />
      <FilterBar
        searchable
        placeholder="请输入客户姓名/企业/手机号查找"
        extraConfigs={criteriaOf(conditions.data)}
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
    </Page>
  )
}
