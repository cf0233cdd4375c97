import { useNoticeForm } from '@/components/business/notice/useNoticeForm'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { CarrierOrder, HeldId, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { ownDraft } from '@/services/ownDraft'
import { complaintAbout, isSameVehicle, knownVehicle, sentVehicles, withoutGoneLines } from './vehicles'
import type { DispatchWorkOrder } from './vehicles'

type Drafts = Record<string, DispatchWorkOrder[]>
type Query = { expressOrderId: HeldId; isEdit: boolean }
type Loaded = { order: CarrierOrder; vehicles: DispatchWorkOrder[] }
type Plan = { vehicles: DispatchWorkOrder[]; cancelled: Id[] }

const drafts = ownDraft<Drafts>('TRANSPORT_WORK_ORDER_DATA')

/** The drafts without the one of this order. */
const without = (all: Drafts = {}, gone: string): Drafts =>
  Object.fromEntries(Object.entries(all).filter(([id]) => id !== gone))

async function loadOrder({ expressOrderId, isEdit }: Query): Promise<Loaded> {
  const order = await Apis.dispatch.enter.detail({ expressOrderId })
  if (!order) throw new Error('承运单加载失败，请稍后再试')
  if (isEdit) return { order, vehicles: listOf(order.workOrderList).map(knownVehicle) }
  const held = listOf((await drafts.read())?.[String(expressOrderId)])
  return { order, vehicles: withoutGoneLines(held, listOf(order.deviceCustomerSellItems)) }
}

/** The vehicles of a carrier order while they are put together; a phone keeps them until the order is sent. */
export function useVehicles(expressOrderId: HeldId, isEdit: boolean) {
  const { data, phase, refresh, renew } = useRequest(loadOrder, {
    query: { expressOrderId, isEdit },
    reloadOn: ['change:records'],
  })
  const key = String(expressOrderId)

  const { dispatch, redispatch } = Apis.dispatch.enter
  const form = useNoticeForm(data, {
    noticeType: data?.order.noticeTicketType,
    begin: ({ vehicles }): Plan => ({ vehicles, cancelled: [] }),
    fit: (plan, { order }) => ({
      ...plan,
      vehicles: withoutGoneLines(plan.vehicles, listOf(order.deviceCustomerSellItems)),
    }),
    validate: ({ vehicles }, { order }) => complaintAbout(vehicles, order),
    send: ({ vehicles, cancelled }) =>
      (isEdit ? redispatch : dispatch)({
        expressOrderId,
        workOrderList: sentVehicles(vehicles),
        ...(isEdit && cancelled.length && { cancelWorkOrderIdList: cancelled }),
      }),
    renew,
    success: isEdit ? '修改派车成功' : '派车成功',
    events: ['LOGISTICS_LIST_REFRESH', 'refresh:transport-list'],
    onDone: () => void drafts.change((all) => without(all, key)),
  })

  /** Changes the list and its draft. An order without a draft gets one only with a new vehicle. */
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
