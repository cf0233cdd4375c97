import { DemandCard } from '@/components/business/opportunity/DemandCard'
import { DemandCustomer } from '@/components/business/opportunity/DemandCustomer'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { ClueActionBar } from './actions/ClueActionBar'
import { readableOf, statusText } from './parts/clueTexts'
import { TransferCard } from './parts/TransferCard'

/** A lead with its customer, machines and way between the stores. */
export default function ClueDetail({ navigation, route }: ScreenProps<'/clue/detail'>) {
  const { id, readOnly } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(Apis.clue.get, {
    query: { id, storeId, merchantId },
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:detail'],
  })
  const readable = readableOf(data ?? {})
  useFocus(() => omega.onEvent('rizad_crm_trace_detail_sw'))

  return (
    <Page>
      <Header />
      {data ? (
        <>
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            <OrderStatus statusDesc={statusText(data)} />
            <Card style="gap-12">
              <DemandCustomer data={readable} reason={data.defeatSubName ?? ''} />
            </Card>
            <DemandCard data={readable} />
            <Card type="rows">
              <Row
                Icon={IconProjectCity}
                label="工程信息"
                onPress={() => navigation.navigate('/project/detail', { id: data.projectId, readOnly })}
              />
            </Card>
            <TransferCard clue={data} />
          </ScrollArea>
          {readOnly ? null : <ClueActionBar {...data} />}
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
