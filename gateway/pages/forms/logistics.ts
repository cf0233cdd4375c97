import { driverOf, linesOn, tripFor, vehiclesFor } from '../../business/transport/carriage'
import { routeOf, tripsOf, type Trip } from '../../business/transport/stops'
import { Refusal } from '../../refusal'
import { classes } from '../../records/models'
import { notices, type Notice } from '../../records/notices'
import type { Place } from '../../records/places'
import { carrierOrders, carrierOrdersOf, codeOf, transports, type Transport } from '../../records/transports'
import type { Key } from '../../store'
import { minuteOf } from '../../time'
import type { PageForm, Visit } from '../pageForm'

const progress: Record<Transport['stage'], string> = {
  PENDING: '待出车',
  ARRIVE_LOAD_CLOCKED: '已到装车地，正在装车',
  ARRIVE_LOAD_LOADED: '运输中',
  ARRIVE_UNLOAD_CLOCKED: '已到卸货地',
  COMPLETED: '已完成',
  CANCEL: '已取消',
}

type Rows = [label: string, text: string | undefined][]

const linesText = (machineIds: Key[]) =>
  linesOn(machineIds)
    .map(({ spuId, num }) => `${classes.get(spuId).name} ×${num}`)
    .join('，')

function vehicleRows(transport: Transport): Rows {
  const { name, phone } = driverOf(transport)
  return [
    ['车辆', transport.licensePlate],
    ['运输工单', codeOf(transport)],
    ['司机', `${name} ${phone}`],
    ['设备', linesText(transport.machineIds)],
    ['进度', progress[transport.stage]],
  ]
}

/** The merchant's own places are known by their names. */
const placeText = ({ addressTitle, fullAddress }: Place) =>
  fullAddress.includes(addressTitle) ? fullAddress : `${addressTitle}（${fullAddress}）`

function tripRows(trip: Trip, vehicles: Transport[] = []): Rows {
  const { loadingInfo, unloadingInfo, distanceStr } = routeOf(trip)
  return [
    ['装车地', placeText(loadingInfo.loadingAddress)],
    ['装车时间', minuteOf(loadingInfo.loadingTime)],
    ['卸货地', placeText(unloadingInfo.unloadingAddress)],
    ['卸货时间', minuteOf(unloadingInfo.unloadingTime)],
    ['全程', distanceStr],
    ...vehicles.flatMap(vehicleRows),
    ['车辆', vehicles.length ? undefined : '还未派车'],
  ]
}

/** What was ordered, or would be. A carrier sees the orders that it has got, or the one from which it comes. */
function noticeRows(notice: Notice, visit: Visit): Rows {
  const asked = visit.param('expressOrderId')
  const orders = visit
    .list(carrierOrders)
    .filter(({ id, noticeId }) => noticeId === notice.id && (!asked || id === asked))
  return orders.length
    ? orders.flatMap((order) => [['承运单号', order.code], ...tripRows(tripFor(order), vehiclesFor(order))])
    : tripsOf(notice).flatMap((trip) => tripRows(trip))
}

/** Where a notice's machines are: the path ends in its number. */
const wayOf = (title: string, path: string): PageForm => ({
  title,
  paths: [path],
  about(visit) {
    const notice = visit.find(notices, visit.path.slice(path.length))
    if (!notice) throw new Refusal(404, '通知单不存在')
    return noticeRows(notice, visit)
  },
})

export const logisticsForms: PageForm[] = [
  wayOf('进场物流', '/logistics-detail/enter/'),
  wayOf('退场物流', '/logistics-detail/exit/'),
  {
    title: '物流派单',
    paths: ['/v2/pages/transport/submit'],
    about: (visit) => noticeRows(visit.record(notices, 'noticeId', '通知单不存在'), visit),
    actions(visit) {
      const { id: noticeTicketId, kind: noticeTicketType } = visit.record(notices, 'noticeId')
      if (carrierOrdersOf(noticeTicketId).length) return {}
      const form = { routeType: 'NATIVE', uri: '/transport/form', noticeTicketId, noticeTicketType }
      return { 提交物流承运单: () => [{ type: 'replace', data: form }] }
    },
  },
  {
    title: '运单',
    paths: ['/v2/pages/fulfillment/transportlist'],
    about(visit) {
      const rows = visit.list(transports).toReversed().flatMap(vehicleRows)
      return rows.length ? rows : [['运单', '暂无运单']]
    },
  },
]
