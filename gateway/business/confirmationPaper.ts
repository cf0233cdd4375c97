import type { Caller } from '../caller'
import { paperFile } from '../platform/papers'
import { machines } from '../seed/machines'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { classes, models } from '../seed/models'
import type { Notice } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { lineWith, linesOf } from './agreement'
import { dayOf, lastDayOf } from './noticeDays'
import { lesseeOf, lessorOf } from './orderParties'
import { rentText } from './orderPapers'

export const confirmationTitle = ({ kind }: Notice) => (kind === 'ENTER_NOTICE' ? '进场确认单' : '退场确认单')

/** What the customer is to confirm, line by line. */
export function confirmationRows(notice: Notice): string[][] {
  const { orderId, merchantId, kind, lines, machineIds } = notice
  const order = orders.get(orderId)
  // Machines that come or end on different days each name their own.
  const isTogether = new Set(machineIds.map((id) => dayOf(notice, id))).size < 2
  // Excavators are rented by whole days.
  const time = lastDayOf(notice).slice(0, merchantId === EXCAVATOR_MERCHANT ? 10 : 16)
  return [
    ['出租方', lessorOf(order).name],
    ['承租方', lesseeOf(order).name],
    ['工程名称', projects.get(order.projectId).name],
    ['订单编号', `DD${orderId}`],
    ...(isTogether ? [[kind === 'ENTER_NOTICE' ? '进场时间' : '退租时间', time]] : []),
    // Each machine stands below the line by which it is rented.
    ...lines.flatMap(({ lineId, spuId, num }) => {
      const ordered = linesOf(order).find(({ id }) => id === lineId)
      const own = machineIds.filter((id) => lineWith(order, notice, id).id === lineId)
      return [
        [classes.get(spuId).name, [`${num}台`, ordered && rentText(ordered)].filter(Boolean).join('，')],
        ...own.map((id) => {
          const { modelId, selfNo, factoryNo } = machines.get(id)
          const { name, excavators } = models.get(modelId)
          const day = isTogether ? '' : dayOf(notice, id).slice(0, 10)
          return [name, [excavators ? factoryNo : selfNo, day].filter(Boolean).join('，')]
        }),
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
