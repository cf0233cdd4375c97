import { listOf } from '@/services/listOf'
import type { Caller } from '../../caller'
import { arrivals, hasArrived } from '../../records/arrivals'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { inspectionOf, type InspectionKind } from '../../records/inspections'
import { machines, machineStatuses, type Machine } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { notices, type Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import type { Key } from '../../store'
import { now } from '../../time'
import { awaitsVehicle } from '../transport/carriage'
import { hasLeftSite } from '../notices/noticeRecord'
import {
  endReadying,
  findingOf,
  makeReady,
  openExcavatorRepairOf,
  openRepairOf,
  settle,
} from '../repairs/openWork'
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

/** The machines go out; where no carrier has still to load them, they are on the road at once. */
export function sendOut(notice: Notice, machineIds: Key[]) {
  const { orderId } = notice
  swapMachines(notice, swapsFor(notice, machineIds))
  notices.update(notice, { stage: 'transport' })
  const { id: projectId, place } = projects.get(orders.get(orderId).projectId)
  for (const machineId of machineIds) {
    const machine = machines.get(machineId)
    if (machineStatuses[machine.status].away) continue
    const isWaiting = awaitsVehicle(notice, machineId)
    if (!isWaiting) endReadying(machine)
    machines.update(
      machine,
      isWaiting ? { status: 'readyDepart', orderId } : { status: 'depart', orderId, projectId, place },
    )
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
