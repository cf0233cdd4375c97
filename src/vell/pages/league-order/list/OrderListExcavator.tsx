import { useRef } from 'react'
import { valueIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { FilterConfigs, ValuesOf } from '@/components/business/filter/types'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import type { Source } from '@/kit/parts/ListStatus'
import { Apis } from '@/services/apis'
import type { DictItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { OrderCardExcavator } from './OrderCardExcavator'

const { businessGroup, businessType } = constants.common

const statusFilter = (options: DictItem[], source: Source) =>
  ({
    status: { name: '全部订单', options, source, labelKey: 'name', valueKey: 'code' },
  }) satisfies FilterConfigs

/** An excavator merchant's lease orders. */
export default function OrderListExcavator({ route }: ScreenProps<'/order/list'>) {
  const { customerId, readOnly } = route.params ?? {}
  const list = useRef<ListHandle>(null)
  const [filters, follow] = useFilterValues<ValuesOf<ReturnType<typeof statusFilter>>>({}, 500)
  const statuses = useRequest(Apis.excavator.common.getDictByCode, {
    query: { code: 'EXCAVATOR_ORDER_STATUS' },
  })
  useEvent('refresh:order-list', () => list.current?.reload())
  const options = listOf(statuses.data).filter(({ selectFlag, code }) => selectFlag && code !== 'END')

  return (
    <Page>
      <Header />
      <FilterBar
        configs={statusFilter(options, statuses)}
        searchable
        placeholder="搜索工程名、承租方、承租方签约人"
        onChange={follow}
      />
      <List
        ref={list}
        query={{
          size: 10,
          bizGroup: businessGroup.RENTALS,
          bizType: businessType.EXCAVATOR,
          custId: customerId ?? undefined,
          unionSearch: filters.keyword?.value || undefined,
          status: valueIn(filters.status, 'code'),
        }}
        onRequest={pagesOf(Apis.excavator.order.list)}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => <OrderCardExcavator data={item} readOnly={readOnly} />}
      />
    </Page>
  )
}
