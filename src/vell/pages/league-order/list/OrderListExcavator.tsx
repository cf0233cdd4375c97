import { valueIn } from '@/components/business/filter/chosen'
import { FilteredList } from '@/components/business/filter/FilteredList'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { OrderCardExcavator } from './OrderCardExcavator'

const { businessGroup, businessType } = constants.common

/** An excavator merchant's lease orders. */
export default function OrderListExcavator({ route }: ScreenProps<'/order/list'>) {
  const { customerId, readOnly } = route.params ?? {}
  const statuses = useRequest(Apis.excavator.common.getDictByCode, {
    query: { code: 'EXCAVATOR_ORDER_STATUS' },
  })
  const options = listOf(statuses.data).filter(({ selectFlag, code }) => selectFlag && code !== 'END')

  return (
    <Page>
      <Header />
      <FilteredList
        placeholder="搜索工程名、承租方、承租方签约人"
        configs={{
          status: { name: '全部订单', options, source: statuses, labelKey: 'name', valueKey: 'code' },
        }}
        wait={500}
        query={({ keyword, status }) => ({
          size: 10,
          bizGroup: businessGroup.RENTALS,
          bizType: businessType.EXCAVATOR,
          custId: customerId ?? undefined,
          unionSearch: keyword?.value || undefined,
          status: valueIn(status, 'code'),
        })}
        onRequest={pagesOf(Apis.excavator.order.list)}
        reloadOn={['refresh:order-list']}
        idOf={({ id }) => id}
        renderRow={(order) => <OrderCardExcavator data={order} readOnly={readOnly} />}
      />
    </Page>
  )
}
