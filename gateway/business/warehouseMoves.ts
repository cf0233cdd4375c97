import type { Caller } from '../caller'
import { arrivals, hasArrived } from '../seed/arrivals'
import { excavatorRepairs } from '../seed/excavatorRepairs'
import { inspectionOf, type InspectionKind } from '../seed/inspections'
import { machines, machineStatuses, type Machine } from '../seed/machines'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { notices, type Notice } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import type { Key } from '../store'
import { now } from '../time'
import { awaitsVehicle, shareOut } from './carriage'
import { makeReady, openExcavatorRepairOf, openRepairOf, settle } from './openWork'
import { endRepair } from './repairing'
import { yardOf } from './yards'

/** A machine that stays behind, or has come back, can be rented again. What is broken at it is mended in the yard first. */
export function release(machine: Machine) {
  machines.update(machine, {
    status: 'leaveUnused',
    orderId: undefined,
    projectId: undefined,
    place: yardOf(machine).place,
  })
  const [repair, ownRepair] = [openRepairOf(machine), openExcavatorRepairOf(machine)]
  if (repair) {
    endRepair(repair)
    makeReady(machine)
  }
  if (ownRepair) excavatorRepairs.update(ownRepair, { scene: 1 })
  settle(machine)
}

/** The machines go out; where no carrier has still to load them, they are on the road at once. */
export function sendOut(notice: Notice, machineIds: Key[]) {
  const { orderId } = notice
  for (const left of notice.machineIds.filter((planned) => !machineIds.includes(planned))) {
    release(machines.get(left))
  }
  notices.update(notice, { machineIds, stage: 'transport' })
  shareOut(notice)
  const { id: projectId, place } = projects.get(orders.get(orderId).projectId)
  for (const machineId of machineIds) {
    const machine = machines.get(machineId)
    if (machineStatuses[machine.status].away) continue
    machines.update(
      machine,
      awaitsVehicle(notice, machineId)
        ? { status: 'readyDepart', orderId }
        : { status: 'depart', orderId, projectId, place },
    )
  }
}

/** Some excavators stay on their site. */
export const returningOf = ({ machineIds, leavingIds = machineIds }: Notice) =>
  machineIds.filter((id) => leavingIds.includes(id))

/** An exit's machines are off the site, and some are not back yet. The customer may have confirmed it long ago. */
export function awaitsMachines(notice: Notice) {
  const { id, kind, stage, merchantId } = notice
  const isOnWay =
    stage === 'outbound' ? merchantId === EXCAVATOR_MERCHANT : stage !== 'dispatch' && stage !== 'cancelled'
  return (
    kind === 'EXIT_NOTICE' && isOnWay && returningOf(notice).some((machineId) => !hasArrived(id, machineId))
  )
}

/** Takes machines back into their warehouses; what was found at fault is made ready first. */
export function takeIn(notice: Notice, machineIds: Key[], signer: string) {
  const { id: noticeId, merchantId, stage } = notice
  arrivals.add({ merchantId, noticeId, machineIds, signer, time: now() })
  for (const machineId of machineIds) {
    const machine = machines.get(machineId)
    if (inspectionOf('warehousing', noticeId, machineId)?.faults.length) makeReady(machine)
    release(machine)
  }
  if (stage !== 'done' && !awaitsMachines(notice)) notices.update(notice, { stage: 'confirm' })
}

/** An excavator merchant's machines leave and come back as soon as they were looked over. */
export function moveInspected(caller: Caller, kind: InspectionKind, noticeId: string, machineId: Key) {
  const notice = caller.find(notices, noticeId)
  if (!notice?.machineIds.includes(machineId) || notice.merchantId !== EXCAVATOR_MERCHANT) return
  const { stage, machineIds } = notice
  if (kind === 'outbound' && stage === 'outbound') {
    const isReady = machineIds.every((id) => inspectionOf('outbound', noticeId, id))
    if (isReady) sendOut(notice, machineIds)
  }
  const isReturning = returningOf(notice).includes(machineId) && !hasArrived(notice.id, machineId)
  if (kind === 'warehousing' && awaitsMachines(notice) && isReturning) {
    takeIn(notice, [machineId], caller.account.name)
  }
}
