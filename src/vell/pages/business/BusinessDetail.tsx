/*
 * Shows one opportunity, loaded by the id in the route's parameters, in either of two kinds that
 * share this screen. Until there is data, a placeholder shows the request's phase and offers a
 * retry. The data is fetched again when the window regains focus, and `renew` runs on the
 * 'refresh:detail' change. The cards only display, while a row leads on to the full information
 * and the action bar below offers what can be done.
 */
import { BusinessActionBar } from '@/components/business/opportunity/BusinessActionBar'
import type { BusinessKind } from '@/components/business/opportunity/businessKinds'
import { DemandCard } from '@/components/business/opportunity/DemandCard'
import { DemandCustomer } from '@/components/business/opportunity/DemandCustomer'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconOrder } from '@/kit/icons/IconOrder'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useBusinessChanges } from './useBusinessChanges'

/**
 * Typed as a Record, so a new kind does not compile until it has a title here.
 */
const titles: Record<BusinessKind, string> = { standard: '商机详情', excavator: '意向详情' }

type Props = ScreenProps<'/business/detail'>

/** One opportunity at a glance, and what can be done with it. */
export default function BusinessDetail({ navigation, route, kind = 'standard' }: Props) {
  // A route without parameters leaves both undefined: `id` then goes into the query as undefined,
  // and the screen counts as not read-only.
  const { id, readOnly } = route.params ?? {}
  const { data, phase, refresh, renew } = useRequest(Apis.business.get, {
    query: { id },
    refreshOnWindowFocus: true,
  })
  // Listens under the name 'refresh:detail', so whoever announces a change has to use the same
  // one.
  useBusinessChanges('refresh:detail', renew)
  useFocus(() => omega.onEvent('rizad_crm_chance_detail_sw'))

  // The information page of an excavator opportunity is opened read-only whatever this screen was
  // given; for the standard kind the parameter is passed on as it came, undefined included.
  const openInfo = () =>
    navigation.push('/business/info', { id, readOnly: kind === 'excavator' ? true : readOnly })

  // The action bar needs loaded data, since it takes the record's fields as its props, and it
  // appears only when the route gave no `readOnly` value. It stands outside the ScrollArea, so it
  // does not scroll away with the cards.
  return (
    <Page>
      <Header title={titles[kind]} />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <OrderStatus statusDesc={data.statusDesc} />
          <Card style="gap-12">
            <DemandCustomer data={data} kind={kind} reason={data.defeatSubName ?? ''} />
          </Card>
          <DemandCard data={data} kind={kind} />
          <Card type="rows">
            <Row Icon={IconOrder} label="详细信息" onPress={openInfo} />
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {data && readOnly === undefined ? <BusinessActionBar {...data} kind={kind} /> : null}
    </Page>
  )
}
