import type { Caller } from '../caller'
import { paperFile } from '../platform/papers'
import { feeText, inspectionOf } from '../seed/inspections'
import { machines } from '../seed/machines'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { classes, models } from '../seed/models'
import type { Notice } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import type { Key } from '../store'
import { lineWith, linesOf } from './agreement'
import { dayOf, lastDayOf } from './noticeDays'
import { lesseeOf, lessorOf } from './orderParties'
import { rentText } from './orderPapers'

export const confirmationTitle = ({ kind }: Notice) => (kind === 'ENTER_NOTICE' ? '进场确认单' : '退场确认单')

type Row = [name: string, text: string]

/** A machine, by the day on which it came or ends where the others have another one, and what was found at it. */
function machineRows(notice: Notice, id: Key, isTogether: boolean): Row[] {
  const { modelId, selfNo, factoryNo } = machines.get(id)
  const { name, excavators } = models.get(modelId)
  const day = isTogether ? '' : dayOf(notice, id).slice(0, 10)
  const found = inspectionOf(notice.kind === 'ENTER_NOTICE' ? 'enter' : 'exit', notice.id, id)
  const fees = (found?.fees ?? []).map((fee): Row => ['附加费用', feeText(fee)])
  return [[name, [excavators ? factoryNo : selfNo, day].filter(Boolean).join('，')], ...fees]
}

/** What the customer is to confirm, line by line: each machine stands below the terms by which it is rented. */
export function confirmationRows(notice: Notice): Row[] {
  const { orderId, merchantId, kind, lines, machineIds } = notice
  const order = orders.get(orderId)
  const isTogether = new Set(machineIds.map((id) => dayOf(notice, id))).size < 2
  // Excavators are rented by whole days.
  const time = lastDayOf(notice).slice(0, merchantId === EXCAVATOR_MERCHANT ? 10 : 16)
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
      return [
        [classes.get(spuId).name, [`${num}台`, ordered && rentText(ordered)].filter(Boolean).join('，')],
        ...own.flatMap((id) => machineRows(notice, id, isTogether)),
      ]
    }),
  ]
}

/** The confirmation as a document, with the merchant's seal once it was signed. */
export const confirmationPaper = (caller: Caller, notice: Notice, isSigned = false) =>
  paperFile(caller, confirmationTitle(notice), {
    lines: confirmationRows(notice).map((cells) => cells.join('：')),
    seal: isSigned ? lessorOf(orders.get(notice.orderId)).name : undefined,
  })
