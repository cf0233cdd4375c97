import type { Caller } from '../caller'
import type { Call } from '../endpoints'
import { Refusal } from '../refusal'
import { repairs, type Repair, type RepairStatus, type RepairStep } from '../seed/repairs'
import { now } from '../time'

/** The repair that a call names, if it stands where this can be done to it. */
export function repairIn(call: Call, statuses: RepairStatus[], action: string) {
  const repair = call.record(repairs, 'id', '维修工单不存在')
  if (!statuses.includes(repair.status)) throw new Refusal(400, `该工单当前状态不可${action}`)
  return repair
}

/** The same, for what only the repairer himself may do. */
export function ownRepairIn(call: Call, statuses: RepairStatus[], action: string) {
  const repair = repairIn(call, statuses, action)
  if (repair.delivererId !== call.account.id) throw new Refusal(403, `只有该工单的维修师傅可以${action}`)
  return repair
}

type Step = Pick<RepairStep, 'type' | 'remark'>

export const moveRepair = (repair: Repair, status: RepairStatus, step: Step, change: Partial<Repair> = {}) =>
  repairs.update(repair, { ...change, status, steps: [{ ...step, createTime: now() }, ...repair.steps] })

/** The manager's word on a plan or a result. */
export function decideRepair(repair: Repair, isApproved: boolean, comment: string) {
  const isResult = repair.status === 'CONFIRMING'
  if (!isResult && repair.status !== 'AUDITING') return
  const subject = isResult ? '处理结果' : '维修方案'
  if (!isApproved) {
    const step = { type: 'REJECT', remark: `${subject}被驳回${comment && `：${comment}`}` } as const
    moveRepair(repair, isResult ? 'REPAIRING' : 'REJECT', step)
  } else if (isResult) moveRepair(repair, 'FINISHED', { type: 'FINISHED', remark: '维修完毕' })
  else moveRepair(repair, 'REPAIRING', { type: 'REPAIRING', remark: '维修方案已通过，请按方案维修' })
}

/** Whether a machine is in a repair that is still going on. */
export const isInRepair = (caller: Caller, machineId: string) =>
  caller
    .list(repairs)
    .some((repair) => repair.machineId === machineId && !['FINISHED', 'CANCEL'].includes(repair.status))
