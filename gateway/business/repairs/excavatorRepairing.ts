import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { chargesOf, damages } from '../../records/damages'
import { excavatorRepairs, type ExcavatorRepair } from '../../records/excavatorRepairs'
import { machines } from '../../records/machines'
import type { RepairStatus } from '../../records/repairs'
import { now } from '../../time'
import { settle } from './openWork'

/** The repair that a call names, if it stands where this can be done to it. */
export function excavatorRepairIn(call: Call<'id'>, status: RepairStatus, action: string) {
  const repair = call.record(excavatorRepairs, 'id', '维修工单不存在')
  if (repair.status !== status) throw new Refusal(400, `该工单当前状态不可${action}`)
  return repair
}

type Step = { typeDesc: string; remark: string }

export const stepAt = (step: Step) => ({ ...step, createTime: now() })

export function moveExcavatorRepair(
  repair: ExcavatorRepair,
  status: RepairStatus,
  step: Step,
  change: Partial<ExcavatorRepair> = {},
) {
  excavatorRepairs.update(repair, { ...change, status, nodes: [stepAt(step), ...repair.nodes] })
  settle(machines.get(repair.machineId))
}

/** The word on a plan or a result. */
export function decideExcavatorRepair(repair: ExcavatorRepair, isApproved: boolean, remark: string) {
  const isResult = repair.status === 'CONFIRMING'
  if (!isResult && repair.status !== 'AUDITING') return
  if (!isApproved) {
    moveExcavatorRepair(repair, isResult ? 'REPAIRING' : 'REJECT', {
      typeDesc: isResult ? '结果已驳回' : '方案已驳回',
      remark,
    })
  } else if (isResult && repair.result?.sceneType === 2) {
    moveExcavatorRepair(repair, 'REPAIRING', { typeDesc: '无法现场修复', remark: '设备需返厂维修' })
  } else if (isResult) {
    moveExcavatorRepair(repair, 'FINISHED', { typeDesc: '已完成', remark })
    for (const damage of chargesOf(repair)) damages.add(damage)
  } else moveExcavatorRepair(repair, 'REPAIRING', { typeDesc: '方案审批通过', remark })
}
