import { excavatorRepairs } from '../../records/excavatorRepairs'
import { machines, type Machine } from '../../records/machines'
import type { Inspection } from '../../records/inspections'
import { openReadyTicket, openTicketOf, type Finding } from '../../records/readyTickets'
import { isOpen, repairs, type Repair } from '../../records/repairs'

type Findings = Pick<Inspection, 'faults' | 'remark' | 'photos'>

const openAmong = <Row extends Pick<Repair, 'machineId' | 'status'>>(rows: Row[], { id }: Machine) =>
  rows.find((row) => row.machineId === id && isOpen(row))

/** The repair at a customer's that is still going on. */
export const openRepairOf = (machine: Machine) => openAmong(repairs.all(), machine)

/** The same for an excavator, which may also be repaired in its yard. */
export const openExcavatorRepairOf = (machine: Machine) => openAmong(excavatorRepairs.all(), machine)

/** Whether a machine stands on a customer's site, where a repairer would find it. */
export const isAtCustomers = ({ status }: Machine) =>
  status === 'delivered' || status === 'inService' || status === 'waitExited'

/** Whether a repair can be reported for a machine: one that is out, and has none yet. */
export const isReportable = (machine: Machine) => isAtCustomers(machine) && !openRepairOf(machine)

export const findingOf = ({ faults, remark, photos }: Findings): Finding => ({
  text: `${faults.join('、')}异常`,
  remark,
  photos,
})

/** Has a machine cleaned and checked before it can be rented again. */
export function makeReady(machine: Machine, cause: Finding) {
  openReadyTicket(machine, cause)
  settle(machine)
}

/** A machine that stands in its yard is free once nothing is left to be done to it. */
export function settle(machine: Machine) {
  const isResting = machine.status === 'leaveUnused' || machine.status === 'inReady'
  if (!isResting || machine.projectId) return
  const hasWork = openTicketOf(machine) ?? openRepairOf(machine) ?? openExcavatorRepairOf(machine)
  machines.update(machine, { status: hasWork ? 'inReady' : 'leaveUnused' })
}
