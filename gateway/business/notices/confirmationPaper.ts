import type { Caller } from '../../caller'
import { paperFile } from '../../platform/papers'
import { machinesOf, type Delivery } from '../../records/deliveries'
import { feeText, inspectionOf } from '../../records/inspections'
import { machines } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { classes, models } from '../../records/models'
import type { Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import type { Key } from '../../store'
import { lineWith, linesOf } from '../orders/agreement'
import { momentOf } from './noticeDays'
import { lesseeOf, lessorOf } from '../orders/orderParties'
import { rentText } from '../orders/orderPapers'

export const confirmationTitle = ({ kind }: Notice) => (kind === 'ENTER_NOTICE' ? '进场确认单' : '退场确认单')

type Row = [name: string, text: string]

/** When a machine came, or its lease ended: the customer pays by that. */
const timeOf = (notice: Notice, id: Key) => momentOf(notice, id).slice(0, 16)

/** A machine, by the time at which it came or ends where the others have another one, and what was found at it. */
function machineRows(notice: Notice, id: Key, isTogether: boolean): Row[] {
  const { modelId, selfNo, factoryNo } = machines.get(id)
  const { name, excavators } = models.get(modelId)
  const time = isTogether ? '' : timeOf(notice, id)
  const found = inspectionOf(notice.kind === 'ENTER_NOTICE' ? 'enter' : 'exit', notice.id, id)
  const fees = (found?.fees ?? []).map((fee): Row => ['附加费用', feeText(fee)])
  return [[name, [excavators ? factoryNo : selfNo, time].filter(Boolean).join('，')], ...fees]
}

/**
 * What the customer is to confirm, line by line: each machine stands below the terms by which it is rented. Without any
 * deliveries these are all that the notice moves.
 */
export function confirmationRows(notice: Notice, held: Delivery[] = []): Row[] {
  const { orderId, merchantId, kind, lines } = notice
  const order = orders.get(orderId)
  const machineIds = held.length
    ? held.flatMap((delivery) => machinesOf(notice, delivery))
    : notice.machineIds
  const moments = new Set(machineIds.map((id) => timeOf(notice, id)))
  const isTogether = moments.size < 2
  const [time = notice.time.slice(0, merchantId === EXCAVATOR_MERCHANT ? 10 : 16)] = moments
  const times: Row[] = isTogether ? [[kind === 'ENTER_NOTICE' ? '进场时间' : '退租时间', time]] : []
  return [
    ['出租方', lessorOf(order).name],
    ['承租方', lesseeOf(order).name],
    ['工程名称', projects.get(order.projectId).name],
    ['订单编号', `DD${orderId}`],
    ...times,
    ...lines.flatMap(({ lineId, spuId, num }): Row[] => {
      const ordered = linesOf(order).find(({ id }) => id === lineId)
      const own = machineIds.filter((id) => lineWith(order, notice, id).id === lineId)
      if (machineIds.length && !own.length) return []
      return [
        [
          classes.get(spuId).name,
          [`${own.length || num}台`, ordered && rentText(ordered)].filter(Boolean).join('，'),
        ],
        ...own.flatMap((id) => machineRows(notice, id, isTogether)),
      ]
    }),
  ]
}

/** The confirmation as a document, with the merchant's seal once it was signed. */
export const confirmationPaper = (caller: Caller, notice: Notice, held?: Delivery[], isSigned = false) =>
  paperFile(caller, confirmationTitle(notice), {
    lines: confirmationRows(notice, held).map((cells) => cells.join('：')),
    seal: isSigned ? lessorOf(orders.get(notice.orderId)).name : undefined,
  })
