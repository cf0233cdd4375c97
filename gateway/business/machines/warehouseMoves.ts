import { listOf } from '@/services/listOf'
import type { Caller } from '../../caller'
import { arrivals, hasArrived } from '../../records/arrivals'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { inspectionOf, type InspectionKind } from '../../records/inspections'
import { machines, machineStatuses, type Machine, type MachineStatus } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { notices, type Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { openTicketOf, readyTickets } from '../../records/readyTickets'
import type { Key } from '../../store'
import { now } from '../../time'
import { awaitsVehicle } from '../transport/carriage'
import { hasLeftSite } from '../notices/noticeRecord'
import { findingOf, makeReady, openExcavatorRepairOf, openRepairOf, settle } from '../repairs/openWork'
import { endRepair } from '../repairs/repairing'
import { swapMachines, swapsFor } from '../notices/swapMachine'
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
    const { faults, remark, photos } = repair.report
    endRepair(repair)
    makeReady(machine, { text: faults.join('、'), remark, photos: listOf(photos.map(({ url }) => url)) })
  }
  if (ownRepair) excavatorRepairs.update(ownRepair, { scene: 1 })
  settle(machine)
}

/** A machine is out for a notice: nobody makes it ready in its yard any more, though something was found at it. */
export function noteAway({ orderId }: Notice, machine: Machine, status: MachineStatus) {
  const { id: projectId, place } = projects.get(orders.get(orderId).projectId)
  const ticket = openTicketOf(machine)
  if (ticket) readyTickets.remove(ticket)
  machines.update(machine, { status, orderId, projectId, place })
}

/** The machines go out; where no carrier has still to load them, they are on the road at once. */
export function sendOut(notice: Notice, machineIds: Key[]) {
  const { orderId } = notice
  swapMachines(notice, swapsFor(notice, machineIds))
  notices.update(notice, { stage: 'transport' })
  for (const machineId of machineIds) {
    const machine = machines.get(machineId)
    if (machineStatuses[machine.status].away) continue
    if (awaitsVehicle(notice, machineId)) machines.update(machine, { status: 'readyDepart', orderId })
    else noteAway(notice, machine, 'depart')
  }
}

/** Some excavators stay on their site. */
export const returningOf = ({ machineIds, leavingIds = machineIds }: Notice) =>
  machineIds.filter((id) => leavingIds.includes(id))

/** Some of an exit's machines are off the site and not back yet. The customer may have confirmed it long ago. */
export const awaitsMachines = (notice: Notice) =>
  returningOf(notice).some((id) => hasLeftSite(notice, id) && !hasArrived(notice.id, id))

/** Once the last machine is back, only the customer's word is missing, unless he has given it before. */
export function noteReturn(notice: Notice) {
  const isBack = returningOf(notice).every((id) => hasArrived(notice.id, id))
  if (isBack && notice.stage !== 'done') notices.update(notice, { stage: 'confirm' })
}

/** A machine that comes back is looked over here, or else was on the site. */
const lastLook = ({ id }: Notice, machineId: Key) =>
  inspectionOf('warehousing', id, machineId) ?? inspectionOf('exit', id, machineId)

export const isFaulty = (notice: Notice, machineId: Key) =>
  Boolean(lastLook(notice, machineId)?.faults.length)

/** Takes a machine back into its warehouse; what was found at fault is made ready first. */
export function takeBack(notice: Notice, machineId: Key) {
  const machine = machines.get(machineId)
  const found = lastLook(notice, machineId)
  if (found?.faults.length) makeReady(machine, findingOf(found))
  release(machine)
}

/** Signs for machines that are back. */
export function takeIn(notice: Notice, machineIds: Key[], signer: string) {
  const { id: noticeId, merchantId } = notice
  arrivals.add({ merchantId, noticeId, machineIds, signer, time: now() })
  for (const machineId of machineIds) takeBack(notice, machineId)
  noteReturn(notice)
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
