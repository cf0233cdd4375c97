import { useNoticeForm } from '@/components/business/notice/useNoticeForm'
import { refusal } from '@/components/business/screen/refusal'
import { reloadWhenSeen } from '@/components/business/screen/useReloadOnFocus'
import { useSentOnce } from '@/components/business/screen/useSentOnce'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { CarrierOrder, HeldId, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { ownDraft } from '@/services/ownDraft'
import {
  complaintAbout,
  isDispatched,
  isSameVehicle,
  knownVehicle,
  sentVehicles,
  withoutGoneLines,
} from './vehicles'
import type { DispatchWorkOrder } from './vehicles'

type Drafts = Record<string, DispatchWorkOrder[]>
type Query = { expressOrderId: HeldId; isEdit: boolean }
type Loaded = { order: CarrierOrder; vehicles: DispatchWorkOrder[] }
type Plan = { vehicles: DispatchWorkOrder[]; cancelled: Id[] }
type Dispatch = {
  expressOrderId: HeldId
  workOrderList: ReturnType<typeof sentVehicles>
  cancelWorkOrderIdList?: Id[]
}

const drafts = ownDraft<Drafts>('TRANSPORT_WORK_ORDER_DATA')

/** Other orders keep theirs. */
const without = (all: Drafts = {}, gone: string): Drafts =>
  Object.fromEntries(Object.entries(all).filter(([id]) => id !== gone))

async function loadOrder({ expressOrderId, isEdit }: Query): Promise<Loaded> {
  const order = await Apis.dispatch.enter.detail({ expressOrderId })
  if (!order) throw new Error('承运单数据为空，请稍后再试')
  if (isEdit) return { order, vehicles: listOf(order.workOrderList).map(knownVehicle) }
  const held = listOf((await drafts.read())?.[String(expressOrderId)])
  return { order, vehicles: withoutGoneLines(held, listOf(order.deviceCustomerSellItems)) }
}

/** The vehicles of a carrier order while they are put together; a phone keeps them until the order is sent. */
export function useVehicles(expressOrderId: HeldId, isEdit: boolean) {
  const { data, phase, refresh, runAsync } = useRequest(loadOrder, { query: { expressOrderId, isEdit } })
  const key = String(expressOrderId)

  const { detail, dispatch: sendNew, redispatch } = Apis.dispatch.enter
  const loadNewest = async () => (await detail({ expressOrderId })) ?? {}
  /** Refuses to go on with vehicles that a colleague has sent out, exchanged or called off meanwhile. */
  async function checkVehicles() {
    const order = await loadNewest()
    const isSame = isEdit
      ? isDispatched(order, listOf(data?.order.workOrderList).map(knownVehicle))
      : order.expressOrderStatus === 'PENDING'
    if (!isSame) throw refusal('派车信息刚有变化，请重新打开后核对')
  }
  // Vehicles that are new would go out twice.
  const dispatch = useSentOnce<Dispatch, unknown>(
    async (sent) => {
      if (!isEdit) return sendNew(sent)
      await checkVehicles()
      return redispatch(sent)
    },
    async ({ workOrderList }) => isDispatched(await loadNewest(), workOrderList),
  )
  const form = useNoticeForm(data, {
    noticeType: data?.order.noticeTicketType,
    begin: ({ vehicles }): Plan => ({ vehicles, cancelled: [] }),
    validate: ({ vehicles }, { order }) => complaintAbout(vehicles, order),
    send: ({ vehicles, cancelled }) =>
      dispatch({
        expressOrderId,
        workOrderList: sentVehicles(vehicles),
        ...(isEdit && cancelled.length && { cancelWorkOrderIdList: cancelled }),
      }),
    findsLost: true,
    // The store may have left some of the machines on their site.
    reload: () => checkVehicles().then(runAsync),
    success: isEdit ? '修改派车成功' : '派车成功',
    events: ['LOGISTICS_LIST_REFRESH', 'refresh:transport-list'],
    onDone() {
      void drafts.change((all) => without(all, key))
      reloadWhenSeen('homeFocusTimestamp') // it tells how many orders wait for their vehicles
    },
  })

  /** The draft changes as the list does; where it has none, only a new vehicle begins one. */
  function change(update: (vehicles: DispatchWorkOrder[]) => DispatchWorkOrder[], isNew = false) {
    form.edit((plan) => ({ ...plan, vehicles: update(plan.vehicles) }))
    void drafts.change((all = {}) => (all[key] || isNew ? { ...all, [key]: update(listOf(all[key])) } : all))
  }

  return {
    order: data?.order,
    vehicles: form.values?.vehicles ?? [],
    phase,
    refresh,
    submit: form.submit,
    add: (vehicle: DispatchWorkOrder) => change((vehicles) => [...vehicles, vehicle], true),
    replace: (vehicle: DispatchWorkOrder) =>
      change((vehicles) => vehicles.map((held) => (isSameVehicle(held, vehicle) ? vehicle : held))),
    cancel(vehicle: DispatchWorkOrder) {
      change((vehicles) => vehicles.filter((held) => !isSameVehicle(held, vehicle)))
      const { transportWorkOrderId: id } = vehicle
      if (id) form.edit((plan) => ({ ...plan, cancelled: [...plan.cancelled, id] }))
    },
  }
}
