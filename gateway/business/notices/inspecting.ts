import type { InspectionFee } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { money } from '@/services/money'
import type { Caller } from '../../caller'
import { memberOf } from '../../memberOf'
import { Refusal } from '../../refusal'
import { damages } from '../../records/damages'
import { deliveryWith } from '../../records/deliveries'
import {
  feeTypes,
  inspections,
  type Fee,
  type Inspection,
  type InspectionKind,
} from '../../records/inspections'
import { machines, spuOf, type Machine, type MachineStatus } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { notices, type Notice, type NoticeKind, type NoticeStage } from '../../records/notices'
import { transportsOf } from '../../records/transports'
import { now } from '../../time'
import { isHandedOver, isInspected } from './noticeRecord'
import { findingOf, makeReady } from '../repairs/openWork'
import { swapMachines, takeOver } from './swapMachine'
import { moveInspected, noteAway, noteReturn } from '../machines/warehouseMoves'

/** From when on a notice's machines are looked over on the site, and what follows once all of them were. */
const steps = {
  ENTER_NOTICE: { kind: 'enter', from: ['transport'], to: 'confirm', machine: 'delivered' },
  EXIT_NOTICE: { kind: 'exit', from: ['dispatch', 'outbound'], to: 'transport', machine: 'exited' },
} satisfies Record<
  NoticeKind,
  { kind: InspectionKind; from: NoticeStage[]; to: NoticeStage; machine: MachineStatus }
>

export const inspectedOf = (notice: Notice) => notice.machineIds.filter((id) => isInspected(notice, id))

/** Every machine that came was looked over, or as many of each type as are to leave. */
const isComplete = ({ kind, lines, machineIds }: Notice, done: Notice['machineIds']) =>
  kind === 'ENTER_NOTICE'
    ? done.length === machineIds.length
    : lines.every(({ spuId, num }) => done.filter((id) => spuOf(id) === spuId).length >= num)

/** Rent begins, or ends, when all machines of a vehicle were inspected. */
function noteTimes(notice: Notice, machineId: Machine['id']) {
  const vehicle = transportsOf(notice.id).find(({ machineIds }) => machineIds.includes(machineId))
  const delivery = deliveryWith(notice, machineId)
  delivery.arrivedAt ??= now()
  const own = vehicle?.machineIds ?? notice.machineIds
  if (own.every((id) => isInspected(notice, id))) delivery.leaseTime ??= now()
}

/** A customer may give back any machine of the same type: this is the planned one that stays on the site instead. */
export function stayingFor(notice: Notice, { id, merchantId, orderId, status }: Machine) {
  const isAtWork = orderId === notice.orderId && status === 'inService' && merchantId !== EXCAVATOR_MERCHANT
  if (notice.kind !== 'EXIT_NOTICE' || !isAtWork) return undefined
  return notice.machineIds.find((planned) => spuOf(planned) === spuOf(id) && !isHandedOver(notice, planned))
}

/** Machines that are alike stand side by side on a site: the driver who inspects one takes it along. */
function loadFor({ account }: Caller, notice: Notice, machineId: Machine['id']) {
  const own = transportsOf(notice.id).filter(({ driverId }) => driverId === account.id)
  if (own.some(({ machineIds }) => machineIds.includes(machineId))) return
  own.some((vehicle) => takeOver(vehicle, machineId, (id) => isHandedOver(notice, id)))
}

/** After an inspection, or when a machine that was still to be inspected is no longer expected. */
export function moveOn(notice: Notice) {
  for (const id of inspectedOf(notice)) noteTimes(notice, id)
  // Somebody has still to be sent for excavators.
  const isToDispatch = notice.stage === 'dispatch' && notice.merchantId === EXCAVATOR_MERCHANT
  const done = notice.machineIds.filter((id) => isHandedOver(notice, id))
  if (!isComplete(notice, done) || isToDispatch) return
  notices.update(notice, { machineIds: done, stage: steps[notice.kind].to })
  if (notice.kind === 'EXIT_NOTICE') noteReturn(notice)
}

/** Refuses a machine that is not on the notice, or not to be looked over now. */
function allowInspection(notice: Notice | undefined, kind: InspectionKind, { id, status }: Machine) {
  if (!notice?.machineIds.includes(id) || steps[notice.kind].kind !== kind) {
    throw new Refusal(400, '设备不在该通知单内')
  }
  if (notice.stage === 'cancelled') throw new Refusal(400, '通知已取消，不可验机')
  if (isInspected(notice, id)) throw new Refusal(400, '该设备已验机，请勿重复提交')
  const { from }: { from: NoticeStage[] } = steps[notice.kind]
  // Its vehicle may be there while others are still being loaded, or have left with it before anybody looked.
  if (!from.includes(notice.stage) && status !== 'delivered' && !isHandedOver(notice, id)) {
    throw new Refusal(400, '设备未到达，当前无法验机')
  }
}

/** Fees as a form sends them; none that nobody could charge for. */
export function feesIn(sent: unknown): Fee[] {
  if (!Array.isArray(sent)) return []
  return sent.filter(isRecord).map(({ additionType, amount, remark }: InspectionFee) => {
    const sum = String(amount ?? '')
    const isSum = /^\d{1,8}(\.\d{1,2})?$/.test(sum) && money.compare(sum, 0) > 0
    const type = String(additionType ?? '')
    if (!isSum || !memberOf(feeTypes, type)) throw new Refusal(400, '附加费用填写有误，请修改后再提交')
    return { additionType: type, amount: sum, remark: String(remark ?? '') }
  })
}

type Findings = Pick<Inspection, 'faults' | 'remark' | 'photos' | 'fees'>
type Step = Pick<Inspection, 'kind' | 'noticeId'> & { machine: Machine }

/** Writes down what was found at a machine. Its notice goes on once all of them were looked over. */
export function inspect(caller: Caller, { kind, noticeId, machine }: Step, findings: Findings) {
  const notice = caller.find(notices, noticeId)
  const isOnSite = kind === 'enter' || kind === 'exit'
  const staying = notice && kind === 'exit' ? stayingFor(notice, machine) : undefined
  if (isOnSite) allowInspection(notice, kind, staying ? machines.get(staying) : machine)
  if (notice && staying) swapMachines(notice, [[staying, machine.id]])
  const { merchantId, id: machineId } = machine
  if (notice && kind === 'exit') loadFor(caller, notice, machineId)
  const isGone = notice && isHandedOver(notice, machineId)
  const record = inspections.add({
    ...findings,
    kind,
    noticeId,
    machineId,
    merchantId,
    inspector: caller.account.name,
    time: now(),
  })
  if (notice && isOnSite) {
    // Somebody of the store still has to say what it costs the customer.
    if (kind === 'exit' && findings.faults.length) damages.add({ merchantId, noticeId: notice.id, machineId })
    if (isGone) {
      if (findings.faults.length && machine.status === 'leaveUnused') makeReady(machine, findingOf(record))
      return record
    }
    // An excavator stays where it is until somebody is sent for it.
    const isStill = kind === 'exit' && merchantId === EXCAVATOR_MERCHANT
    if (!isStill) noteAway(notice, machine, steps[notice.kind].machine)
    moveOn(notice)
  } else {
    // Unless it goes out all the same, nobody gets it before it was put right.
    if (kind === 'outbound' && findings.faults.length) makeReady(machine, findingOf(record))
    moveInspected(caller, kind, noticeId, machineId)
  }
  return record
}
