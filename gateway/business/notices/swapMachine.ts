import { Refusal } from '../../refusal'
import { machines, knownAs, spuOf, type Machine } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import {
  carrierOrders,
  carrierOrdersOf,
  isLoading,
  transports,
  transportsOf,
  type Transport,
} from '../../records/transports'
import type { Key } from '../../store'
import { settle } from '../repairs/openWork'
import { stopOf, stopsOf } from '../transport/stops'
import { keepAt, yardOf } from '../machines/yards'

export type Swap = readonly [gone: Key, come: Key]

/** Two machines change places wherever a carrier's papers name them; one may be on none. */
function trade(noticeId: Key, [one, other]: Swap) {
  const traded = ({ machineIds }: { machineIds: Key[] }) => ({
    machineIds: machineIds.map((id) => (id === one ? other : id === other ? one : id)),
  })
  for (const order of carrierOrdersOf(noticeId)) carrierOrders.update(order, traded(order))
  for (const vehicle of transportsOf(noticeId)) transports.update(vehicle, traded(vehicle))
}

/**
 * The planned machine in whose place another one goes out. A carrier has been told what it finds in which yard, so there
 * they have to stand in the same.
 */
export function plannedFor(notice: Notice, come: Key, planned: Key[] = notice.machineIds) {
  const alike = planned.filter((id) => spuOf(id) === spuOf(come))
  const yardFor = (id: Key) => stopOf(notice, id).name
  const isCarried = carrierOrdersOf(notice.id).length > 0
  const gone = alike.find((id) => !isCarried || yardFor(id) === yardFor(come))
  if (gone) return gone
  const yards = [...new Set(alike.map(yardFor))].join('、')
  throw new Refusal(
    400,
    `设备${knownAs(machines.get(come))}在${yardFor(come)}，承运车辆将到${yards}装车，请改选${yards}的设备`,
  )
}

/** What a keeper has picked otherwise than planned. */
export function swapsFor(notice: Notice, picked: Key[]): Swap[] {
  const left = new Set(notice.machineIds.filter((id) => !picked.includes(id)))
  return picked
    .filter((id) => !notice.machineIds.includes(id))
    .map((come) => {
      const gone = plannedFor(notice, come, [...left])
      left.delete(gone)
      return [gone, come]
    })
}

/** A driver goes nowhere else once he is in a yard, and does not come back for a machine that stays there. */
function checkLorry(notice: Notice, [gone, come]: Swap) {
  const lorry = transportsOf(notice.id).find(({ machineIds }) => machineIds.includes(gone))
  if (notice.kind === 'EXIT_NOTICE' || !lorry?.stops) return
  if (!isLoading(lorry)) {
    throw new Refusal(400, `设备${knownAs(machines.get(gone))}已装车，不能更换`)
  }
  const yards = stopsOf(lorry).map(({ name }) => name)
  if (!yards.includes(stopOf(notice, come).name)) {
    throw new Refusal(400, `司机已到达${yards[0]}装车，请选择该仓库的设备`)
  }
}

/** Machines take the places of others in a notice: on the same lorries, for the same days, and in their states. */
export function swapMachines(notice: Notice, swaps: Swap[]) {
  for (const swap of swaps) checkLorry(notice, swap)
  for (const swap of swaps) swapMachine(notice, swap)
}

function swapMachine(notice: Notice, swap: Swap) {
  const [gone, come] = swap
  const renewed = <Value>(byMachine: Record<string, Value>) =>
    Object.fromEntries(Object.entries(byMachine).map(([id, value]) => [id === gone ? come : id, value]))
  const isBeside = stopOf(notice, gone).name === stopOf(notice, come).name
  notices.update(notice, {
    machineIds: notice.machineIds.map((id) => (id === gone ? come : id)),
    deliveryDates: renewed(notice.deliveryDates),
    lineIds: notice.lineIds && renewed(notice.lineIds),
    ownVehicles: notice.ownVehicles && renewed(notice.ownVehicles),
    // Who hands over the one knows nothing of the other in another yard.
    loaders: notice.loaders && isBeside ? renewed(notice.loaders) : notice.loaders,
  })
  trade(notice.id, swap)
  const [left, taken] = [machines.get(gone), machines.get(come)]
  const { status, orderId } = left
  machines.update(left, { status: taken.status, orderId: taken.orderId })
  machines.update(taken, { status, orderId })
  settle(left)
  if (notice.kind === 'EXIT_NOTICE') tradeYards(gone, come)
}

/** Off a site each machine goes where the other was to go. */
function tradeYards(...ids: Swap) {
  const [one, other] = ids.map((id) => machines.get(id)) as [Machine, Machine]
  const yard = yardOf(one)
  keepAt(one, yardOf(other))
  keepAt(other, yard)
}

/**
 * A driver takes a machine that was meant for another vehicle, which gets one like it of his that is not fixed yet.
 * Tells whether he has one to give.
 */
export function takeOver(vehicle: Transport, machineId: Key, isFixed: (id: Key) => boolean) {
  const given = vehicle.machineIds.find((id) => spuOf(id) === spuOf(machineId) && !isFixed(id))
  if (!given) return false
  trade(vehicle.noticeId, [given, machineId])
  if (notices.get(vehicle.noticeId).kind === 'EXIT_NOTICE') tradeYards(given, machineId)
  return true
}
