/*
 * Loads one excavator repair by id, shows it in cards, and offers the actions that
 * excavatorActionsFor allows for its status and the user's authorities. ActionPage hands back an
 * action's name, which is looked up in runs: approvals open a web page, the result and the plan
 * open their forms, closing asks first and then cancels on the server, and progress opens the
 * bottom sheet. The 'refresh:detail:repair' event or a return of the focus loads the order again,
 * so the buttons follow its new status.
 */
import { useRef } from 'react'
import {
  CardBaseInfoHandling,
  CardContractInfo,
  CardFaultDetail,
  ModalContentProgress,
  StatusHeader,
} from '@/components/business/repair/repairComponents'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { ExcavatorRepairOrder, HeldId } from '@/services/apis/types'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ActionPage } from '../parts/ActionPage'
import { excavatorActionsFor } from './excavatorActions'
import type { ExcavatorAction } from './excavatorActions'
import { NO_CONTRACT } from './noContract'

/**
 * A null reply becomes an empty order, which is truthy, so the cards are drawn for it and not
 * EmptyStatus.
 */
const load = async (query: { id: HeldId }) => (await Apis.excavator.repair.detail(query)) ?? {}

/** The plan as its form takes it. */
function planOf(order: ExcavatorRepairOrder) {
  // The form uses other names: details goes on as errDetails and deviceInstanceInfo as device.
  // draftOf turns these params into the draft, so both functions must agree on them.
  const { id, operatingCondition, classification, scene, serviceOrderId, contractInfo, details } = order
  const { id: deviceInstanceId, factoryNo, machineType } = order.deviceInstanceInfo ?? {}
  // Without a contractId the project's name gives way to NO_CONTRACT, the same text as the last
  // entry of the contract picker, so a yard machine's plan opens looking as it would after that
  // pick.
  const contractId = contractInfo?.contractId
  return {
    id,
    operatingCondition,
    classification,
    scene,
    device: { id: deviceInstanceId, factoryNo, machineType },
    contract: {
      serviceOrderId,
      projectName: contractId ? contractInfo.projectName : NO_CONTRACT,
      contractId,
    },
    errDetails: details,
  }
}

type Props = { id: HeldId; navigation: ScreenNavigation }

function RepairOrder({ id, navigation }: Props) {
  const { checkAuthority } = useAuth()
  const { data, phase, refresh } = useRequest(load, {
    query: { id },
    refreshOnWindowFocus: true,
    manual: !id,
    reloadOn: ['refresh:detail:repair'],
  })
  const progress = useRef<ModalHandle>(null)

  // Until the reply comes the order is empty; its missing status becomes NaN in
  // excavatorActionsFor, which matches no rule, so no action is offered yet.
  const order = data ?? {}
  const { submit: close } = useSubmit(() => Apis.excavator.repair.cancel({ id }), {
    events: ['refresh:list:repair', 'refresh:detail:repair'],
    onDone: () => navigation.goBack(),
  })
  const openApproval = (processInstanceId: HeldId) =>
    navigation.navigate('/webview', { uri: '/league/approval-process/detail', processInstanceId })

  // Keyed by ExcavatorAction, so a new name in the rules fails type checking until it has an entry
  // here.
  const runs: Record<ExcavatorAction, () => unknown> = {
    result: () => navigation.navigate('/repair/result/form', { data: order }),
    // Both approvals carry the same title but open different workflows: the plan's id is
    // solutionWorkflowId, the result's is resultWorkflowId.
    approvePlan: () => openApproval(order.solution?.solutionWorkflowId),
    approveResult: () => openApproval(order.solution?.resultWorkflowId),
    close: () => Modal.confirm({ title: '工单关闭后不可恢复，请确认操作', onConfirm: () => void close() }),
    progress() {
      omega.onEvent('rizad_otcrepair_detail_progress_ck')
      progress.current?.show()
    },
    edit: () => navigation.navigate('/repair/form', planOf(order)),
  }
  const damageId = order.damageInfo?.id
  return (
    <ActionPage
      title={order.sceneDesc ? `${order.sceneDesc}工单` : '维修工单'}
      actions={excavatorActionsFor(order, checkAuthority)}
      run={(action) => runs[action]()}
    >
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <StatusHeader detailData={order} />
          <CardBaseInfoHandling detailData={order} />
          <CardFaultDetail detailData={order} />
          <CardContractInfo detailData={order} />
          {damageId ? (
            <Card type="rows">
              <Row
                label="定损单"
                onPress={() =>
                  navigation.push('/single-webview', {
                    uri: `/v2/pages/repair/identify-damage-detail?${objectToQuery({ id: damageId })}`,
                  })
                }
              />
            </Card>
          ) : null}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      <ModalBottom ref={progress} title="工单进度">
        <ModalContentProgress id={id} elapsedTime={order.elapsedTime} />
      </ModalBottom>
    </ActionPage>
  )
}

/** An excavator's repair, and what the user can do for it. */
export default function RepairDetailExcavator({ navigation, route }: ScreenProps<'/repair/detail'>) {
  const { id } = route.params ?? {}
  // Opened again for another order, the screen keeps nothing of the old one.
  return <RepairOrder key={String(id)} id={id} navigation={navigation} />
}
