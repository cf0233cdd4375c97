import { valueIn } from '@/components/business/filter/chosen'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { FilterConfigs, ValuesOf } from '@/components/business/filter/types'
import { useLeftFilters } from '@/components/business/filter/useLeftFilters'
import { OrderCard } from '@/components/business/order/OrderCard'
import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { ORDER_STATUS } from '@/services/constants'
import { eventEmitter } from '@/services/events'

const { WAIT_SIGN, APPROVE_IN, APPROVE_NO_PASS, COMPLETED_SIGN, CANCEL, END } = ORDER_STATUS

const configs = {
  status: {
    name: '订单状态',
    options: [WAIT_SIGN, APPROVE_IN, APPROVE_NO_PASS, COMPLETED_SIGN, CANCEL, END],
    labelKey: 'label',
    valueKey: 'value',
  },
} satisfies FilterConfigs

type Props = { customerId?: HeldId; readOnly?: boolean }

/** A store's lease orders, all of them or one customer's. */
export function SignOrderList({ customerId, readOnly }: Props) {
  const { values, keep, commit } = useLeftFilters<ValuesOf<typeof configs>>()
  return (
    <View style="flex-1">
      <FilterBar
        configs={configs}
        searchable
        placeholder="可输入工程名、承租方、出租方进行搜索"
        onChange={keep}
        onHide={commit}
        onDone={commit}
      />
      <List
        query={{
          custId: customerId ?? undefined,
          unionSearch: values.keyword?.value || undefined,
          status: valueIn(values.status, 'value'),
        }}
        onRequest={pagesOf(Apis.order.signOrder.list)}
        // The tab counts all orders, not those of one customer.
        onCount={(count) => {
          if (!customerId) eventEmitter.emit('refresh:order-list:count', { count })
        }}
        reloadOn={['refresh:order-list']}
        staysFresh
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => <OrderCard data={item} readOnly={readOnly} />}
      />
    </View>
  )
}
