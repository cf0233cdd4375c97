import { useEffect, useRef } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId, RepairWorkOrder } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { findPosition } from './findPosition'
import { CardAddress } from './parts/CardAddress'
import { CardBaseInfo } from './parts/CardBaseInfo'
import { CardBaseInfoHandling } from './parts/CardBaseInfoHandling'
import { CardCustomerInfo } from './parts/CardCustomerInfo'
import { CardPhoneSummary } from './parts/CardPhoneSummary'
import { CardRepairTicket } from './parts/CardRepairTicket'
import { CardSolutionFaultless } from './parts/CardSolutionFaultless'
import { CardFaultDetail, fetchLaterParts, ModalContentProgress } from './parts/lazyParts'
import { openDamageForm } from './parts/openDamageForm'
import { isRepairTypeInnerOnly, shownCards } from './parts/orderState'
import { placeActions } from './parts/placeActions'
import { actionsFor, type RepairAction } from './parts/repairActions'
import { StatusHeader } from './parts/StatusHeader'
import { useAutoShow } from './useAutoShow'
import { useContact } from './useContact'
import { useDispatch } from './useDispatch'

const load = async (query: { id: HeldId }) => (await Apis.repair.detail(query)) ?? {}

const tracking: Partial<Record<RepairAction, string>> = {
  contact: 'rizad_otcrepair_detail_contacted_ck',
  dispatch: 'rizad_otcrepair_detail_dispatch_ck',
  redispatch: 'rizad_otcrepair_detail_redispatch_ck',
  progress: 'rizad_otcrepair_detail_progress_ck',
  plan: 'rizad_otcrepair_detail_fillinhitch_ck',
  editPlan: 'rizad_otcrepair_detail_fillinhitch_ck',
}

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

type Props = { id: HeldId; params?: { autoShow?: string }; navigation: ScreenNavigation }

function RepairOrder({ id, params, navigation }: Props) {
  const { checkAuthority } = useAuth()
  const { data, phase, refresh } = useRequest(load, {
    query: { id },
    refreshOnWindowFocus: true,
    onlyNewest: true, // by an order that may have moved on nothing should be done
    manual: !id,
  })
  useEvent('refresh:detail:repair', () => id && void refresh())
  useEvent('change:project', () => id && void refresh())
  useEffect(() => {
    omega.onEvent('rizad_otcrepair_detail_sw')
    fetchLaterParts()
  }, [])

  const order = data ?? {}
  const progress = useRef<ModalHandle>(null)
  const { openContact, sheet: contactSheet } = useContact(id, order)
  const { openDispatch, hasCandidates, sheet: dispatchSheet } = useDispatch(id, order, refresh)
  const { submit: clockIn } = useSubmit(
    async () => {
      const { latitude: lat, longitude: lng } = await findPosition()
      await Apis.repair.siteClock({ addressClock: { lat, lng }, id }).catch(async (error: unknown) => {
        // He may have clocked in already, and only the answer was lost.
        if ((await load({ id })).newestNode?.type !== 'CLOCK') throw error
      })
      await refresh()
    },
    { success: '打卡成功' },
  )

  const openPlan = (editData: RepairWorkOrder['details']) => {
    const {
      id: deviceInstanceId,
      name: deviceCustomerSellitemName,
      deviceNo,
    } = order.deviceInstanceInfo ?? {}
    navigation.navigate('/repair/fill-fault-info', {
      id,
      deviceInstanceId,
      deviceCustomerSellitemName,
      deviceNo,
      cityCode: order.projectInfo?.areaAddress?.cityCode,
      editData,
      isRepairTypeInnerOnly: isRepairTypeInnerOnly(order),
    })
  }
  const openResult = (againSubmit: boolean) =>
    navigation.navigate('/repair/fill-fault-info-submit', { id, againSubmit })
  const openApproval = (processInstanceId: HeldId) =>
    navigation.navigate('/webview', { uri: '/league/approval-process/detail', processInstanceId })

  const runs: Record<RepairAction, () => unknown> = {
    contact: openContact,
    dispatch: openDispatch,
    redispatch: openDispatch,
    clock: clockIn,
    plan: () => openPlan(null),
    editPlan: () => openPlan(order.details),
    result: () => openResult(false),
    editResult: () => openResult(true),
    approvePlan: () => openApproval(order.solution?.solutionWorkflowId),
    approveResult: () => openApproval(order.solution?.workflowId),
    charge: () => openDamageForm(order),
    progress: () => progress.current?.show(),
  }
  const run = (action: RepairAction) => {
    const key = tracking[action]
    if (key) omega.onEvent(key)
    return runs[action]()
  }
  useAutoShow({ params, hasDeliverer: Boolean(order.delivererId), hasCandidates, run })

  const { main, aside, bar } = placeActions(actionsFor(order, checkAuthority))
  return (
    <Page>
      <Header
        title="场外维修工单"
        Right={
          aside ? (
            <Button type="flat" hitSlop={12} textStyle="text-1" onPress={() => run(aside.name)}>
              {aside.title}
            </Button>
          ) : null
        }
      />
      {data ? <Cards order={order} /> : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
      {main ? (
        <Footer>
          {main.type === 'slide' ? (
            <SlideToUnlock redo style="rounded-8" onComplete={() => run(main.name)}>
              {main.title}
            </SlideToUnlock>
          ) : (
            <Button size="xxl" onPress={() => run(main.name)}>
              {main.title}
            </Button>
          )}
        </Footer>
      ) : bar.length ? (
        <FooterButtonBar
          buttonList={bar.map(({ name, title }) => ({ title, type: 'tertiary', onPress: () => run(name) }))}
        />
      ) : null}
      {contactSheet}
      {dispatchSheet}
      <ModalBottom ref={progress} title="工单进度">
        <ModalContentProgress id={id} elapsedTime={order.elapsedTime} load={Apis.repair.progressList} />
      </ModalBottom>
    </Page>
  )
}

/** An off-site repair, and what the user can do for it. */
export default function RepairDetail({ navigation, route }: ScreenProps<'/repair/detail'>) {
  const { id } = route.params ?? {}
  // Opened again for another order, the screen keeps nothing of the old one.
  return <RepairOrder key={String(id)} id={id} params={route.params} navigation={navigation} />
}
