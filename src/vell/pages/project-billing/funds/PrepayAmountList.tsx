import { useRef } from 'react'
import { valuesIn } from '@/components/business/filter/chosen'
import { FilteredList } from '@/components/business/filter/FilteredList'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { PrepaymentTask } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { useStaffFilter } from '../parts/useStaffFilter'

type PartyProps = { label: string; color: string; names: (string | null | undefined)[] }

const Party = ({ label, color, names }: PartyProps) => (
  <View style="row items-center gap-8">
    <Badge type="reverse" size="sm" color={color}>
      {label}
    </Badge>
    <Text numberOfLines={1} style="flex-1 text-14">
      {names.map((name) => name ?? '').join(' - ')}
    </Text>
  </View>
)

const TaskCard = ({ task, onPress }: { task: PrepaymentTask; onPress: () => void }) => (
  <Card style="gap-8" onPress={onPress}>
    <Text style="text-16 text-500">{task.projectName || '-'}</Text>
    <Party label="承租" color="orange" names={[task.lesseeName, task.lesseeSignerName]} />
    <Party label="出租" color="purple" names={[task.lessorName, task.salesBdName]} />
    <Tile>
      <Text style="text-14 text-500">{task.debtCollectionTypeDesc}</Text>
      <Text style="text-12 text-2">{task.debtTips || '-'}</Text>
    </Tile>
  </Card>
)

/** Orders that have to be paid ahead and are not yet. */
export default function PrepayAmountList({ navigation }: ScreenProps<'/project-billing/prepay-amount-list'>) {
  const list = useRef<ListHandle>(null)
  const configs = useStaffFilter()
  // Loads anew when the list is seen again after an order was opened or a payment begun: money may have come in.
  const isMarked = useRef(false)
  useEvent('refresh:prepay-amount-list', () => void (isMarked.current = true))
  useFocus(() => {
    if (isMarked.current) list.current?.reload()
    isMarked.current = false
  })

  return (
    <Page>
      <Header />
      <FilteredList
        ref={list}
        placeholder="搜索工程/承租方/订单编号"
        configs={configs}
        query={({ keyword, salesBdIds }) => ({
          status: 1,
          // The server decides how long a page is.
          size: undefined,
          searchStr: keyword?.value,
          salesBdIds: valuesIn(salesBdIds, 'id'),
        })}
        onRequest={pagesOf(Apis.projectBilling.collectionPage)}
        ListHeaderComponent={
          <Text style="text-12 text-2 mh-12 mt-12">结算方式为预付的订单，将产生以下收款任务</Text>
        }
        ListEmptyComponent={<Empty>暂无需预付收款订单</Empty>}
        idOf={() => undefined} // an order may have several tasks
        renderRow={(task) => (
          <TaskCard
            task={task}
            onPress={() => {
              isMarked.current = true
              navigation.navigate('/order/sign-order-detail', { id: task.relateId })
            }}
          />
        )}
      />
    </Page>
  )
}
