import { useEffect } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId, RepairWorkOrder } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ActionPage } from './parts/ActionPage'
import { CardAddress } from './parts/CardAddress'
import { CardBaseInfo } from './parts/CardBaseInfo'
import { CardBaseInfoHandling } from './parts/CardBaseInfoHandling'
import { CardCustomerInfo } from './parts/CardCustomerInfo'
import { CardPhoneSummary } from './parts/CardPhoneSummary'
import { CardRepairTicket } from './parts/CardRepairTicket'
import { CardSolutionFaultless } from './parts/CardSolutionFaultless'
import { CardFaultDetail, fetchLaterParts } from './parts/lazyParts'
import { shownCards } from './parts/orderState'
import { actionsFor } from './parts/repairActions'
import { StatusHeader } from './parts/StatusHeader'
import { useRepairActions } from './useRepairActions'

const load = async (query: { id: HeldId }) => (await Apis.repair.detail(query)) ?? {}

const Cards = ({ order }: { order: RepairWorkOrder }) => (
  <ScrollArea style="flex-1" contentContainerStyle="pb-12">
    <StatusHeader detailData={order} />
    <CardBaseInfoHandling detailData={order} />
    <CardFaultDetail detailData={order} />
    <CardSolutionFaultless detailData={order} />
    <CardPhoneSummary detailData={order} />
    <CardRepairTicket detailData={order} />
    <CardBaseInfo detailData={order} />
    <CardAddress detailData={order} />
    {shownCards(order).customer ? <CardCustomerInfo detailData={order} /> : null}
  </ScrollArea>
)

type Props = {
  id: HeldId
  params?: { autoShow?: string }
  navigation: ScreenNavigation
}

function RepairOrder({ id, params, navigation }: Props) {
  const { checkAuthority } = useAuth()
  const { data, phase, refresh, renew } = useRequest(load, {
    query: { id },
    refreshOnWindowFocus: true,
    manual: !id,
    reloadOn: ['refresh:detail:repair', 'change:project'],
  })
  useEffect(() => {
    omega.onEvent('rizad_otcrepair_detail_sw')
    fetchLaterParts()
  }, [])

  const order = data ?? {}
  const { run, sheets } = useRepairActions({ id, order, renew, params, navigation })
  return (
    <ActionPage title="场外维修工单" actions={actionsFor(order, checkAuthority)} run={run}>
      {data ? <Cards order={order} /> : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
      {sheets}
    </ActionPage>
  )
}

/** An off-site repair, and what the user can do for it. */
export default function RepairDetail({ navigation, route }: ScreenProps<'/repair/detail'>) {
  const { id } = route.params ?? {}
  // Opened again for another order, the screen keeps nothing of the old one.
  return <RepairOrder key={String(id)} id={id} params={route.params} navigation={navigation} />
}
