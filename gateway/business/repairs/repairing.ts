import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { withdrawApprovals } from '../../records/approvals'
import { repairs, type Repair, type RepairStatus, type RepairStep } from '../../records/repairs'
import { now } from '../../time'

/** The repair that a call names, if it stands where this can be done to it. */
export function repairIn(call: Call<'id'>, statuses: RepairStatus[], action: string) {
  const repair = call.record(repairs, 'id', '维修工单不存在')
  if (!statuses.includes(repair.status)) throw new Refusal(400, `该工单当前状态不可${action}`)
  return repair
}

/** The same, for what only the repairer himself may do. */
export function ownRepairIn(call: Call<'id'>, statuses: RepairStatus[], action: string) {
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
  } else if (!isResult) {
    moveRepair(repair, 'REPAIRING', { type: 'REPAIRING', remark: '维修方案已通过，请按方案维修' })
  } else if (repair.solution?.sceneType === 'NO') {
    moveRepair(repair, 'REPAIRING', { type: 'REPAIRING', remark: '无法现场修复，设备需返厂维修' })
  } else moveRepair(repair, 'FINISHED', { type: 'FINISHED', remark: '维修完毕' })
}

/** Nobody has to go to the customer any more once the machine is back: whoever makes it ready sees to it. */
export function endRepair(repair: Repair) {
  const isRepaired = repair.status === 'CONFIRMING' && repair.solution?.sceneType === 'YES'
  const step = { type: 'FINISHED', remark: '设备已返回仓库，转为整备' } as const
  moveRepair(repair, isRepaired ? 'FINISHED' : 'CANCEL', step)
  withdrawApprovals(repair)
}
