import { useRef } from 'react'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Apis } from '@/services/apis'
import type { HeldId, RepairWorkOrder } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenNavigation } from '@/services/routes'
import { findPosition } from './findPosition'
import { ModalContentProgress } from './parts/lazyParts'
import { openDamageForm } from './parts/openDamageForm'
import { isRepairTypeInnerOnly } from './parts/orderState'
import type { RepairAction } from './parts/repairActions'
import { useAutoShow } from './useAutoShow'
import { useContact } from './useContact'
import { useDispatch } from './useDispatch'

const tracking: Partial<Record<RepairAction, string>> = {
  contact: 'rizad_otcrepair_detail_contacted_ck',
  dispatch: 'rizad_otcrepair_detail_dispatch_ck',
  redispatch: 'rizad_otcrepair_detail_redispatch_ck',
  progress: 'rizad_otcrepair_detail_progress_ck',
  plan: 'rizad_otcrepair_detail_fillinhitch_ck',
  editPlan: 'rizad_otcrepair_detail_fillinhitch_ck',
}

/** The repairer has come to the site. */
async function clockIn(id: HeldId) {
  const { latitude: lat, longitude: lng } = await findPosition()
  await Apis.repair.siteClock({ addressClock: { lat, lng }, id })
}

type Options = {
  id: HeldId
  order: RepairWorkOrder
  /** Brings the order as it is now. */
  renew: () => Promise<unknown>
  params?: { autoShow?: string }
  navigation: ScreenNavigation
}

/** Does what can be done with an off-site repair. `sheets` belong onto its screen. */
export function useRepairActions({ id, order, renew, params, navigation }: Options) {
  const progress = useRef<ModalHandle>(null)
  const { openContact, sheet: contactSheet } = useContact({ id, order, renew, navigation })
  const { openDispatch, hasCandidates, sheet: dispatchSheet } = useDispatch(id, order, renew)
  const { submit: clock } = useSubmit(() => clockIn(id), {
    success: '打卡成功',
    events: ['refresh:list:repair'],
    renew,
  })

  const openPlan = (editData: RepairWorkOrder['details']) => {
    const { deviceInstanceInfo: machine, projectInfo } = order
    navigation.navigate('/repair/fill-fault-info', {
      id,
      deviceInstanceId: machine?.id,
      deviceCustomerSellitemName: machine?.name,
      deviceNo: machine?.deviceNo,
      cityCode: projectInfo?.areaAddress?.cityCode,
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
    clock,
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

  const sheets = (
    <>
      {contactSheet}
      {dispatchSheet}
      <ModalBottom ref={progress} title="工单进度">
        <ModalContentProgress id={id} elapsedTime={order.elapsedTime} load={Apis.repair.progressList} />
      </ModalBottom>
    </>
  )
  return { run, sheets }
}
