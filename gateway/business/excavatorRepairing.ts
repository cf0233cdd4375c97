import type { Call } from '../endpoints'
import { Refusal } from '../refusal'
import { staffOf } from '../seed/accounts'
import { approvals, excavatorRepairApproval } from '../seed/approvals'
import { chargesOf, damages } from '../seed/damages'
import { excavatorRepairs, type ExcavatorRepair } from '../seed/excavatorRepairs'
import type { RepairStatus } from '../seed/repairs'
import { now } from '../time'

/** The repair that a call names, if it stands where this can be done to it. */
export function excavatorRepairIn(call: Call, status: RepairStatus, action: string) {
  const repair = call.record(excavatorRepairs, 'id', '维修工单不存在')
  if (repair.status !== status) throw new Refusal(400, `该工单当前状态不可${action}`)
  return repair
}

type Step = { typeDesc: string; remark: string }

export const stepAt = (step: Step) => ({ ...step, createTime: now() })

export const moveExcavatorRepair = (
  repair: ExcavatorRepair,
  status: RepairStatus,
  step: Step,
  change: Partial<ExcavatorRepair> = {},
) => excavatorRepairs.update(repair, { ...change, status, nodes: [stepAt(step), ...repair.nodes] })

/** Asks whoever answers for the merchant's excavators about the plan or the result. */
export function askAboutExcavator(repair: ExcavatorRepair) {
  // The seed asks for repairs that stand there already, and may run only now.
  if (approvals.all().some(({ excavatorRepairId }) => excavatorRepairId === repair.id)) return
  for (const { id, role } of staffOf(repair.merchantId)) {
    if (role === 'manager' || role === 'excavator') approvals.add(excavatorRepairApproval(repair, id))
  }
}

/** What of it waits for the caller's own word. */
export const openExcavatorApproval = (call: Call, { id }: ExcavatorRepair) =>
  call.list(approvals).find(({ excavatorRepairId }) => excavatorRepairId === id)

/** The first word counts: nobody else has to give his. */
export function decideExcavatorRepair(repair: ExcavatorRepair, isApproved: boolean, remark: string) {
  const isResult = repair.status === 'CONFIRMING'
  if (!isResult && repair.status !== 'AUDITING') return
  for (const approval of approvals.all()) {
    if (approval.excavatorRepairId === repair.id) approvals.remove(approval)
  }
  if (!isApproved) {
    moveExcavatorRepair(repair, isResult ? 'REPAIRING' : 'REJECT', {
      typeDesc: isResult ? '结果已驳回' : '方案已驳回',
      remark,
    })
  } else if (isResult) {
    moveExcavatorRepair(repair, 'FINISHED', { typeDesc: '已完成', remark })
    for (const damage of chargesOf(repair)) damages.add(damage)
  } else moveExcavatorRepair(repair, 'REPAIRING', { typeDesc: '方案审批通过', remark })
}
