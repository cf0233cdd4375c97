import type { ApprovalNode, RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** The approval that tells why the order waits or was sent back; none at all other times. */
export function approvalOf({ status, solution }: RepairWorkOrder) {
  const id = String(solution?.workflowId || solution?.solutionWorkflowId || '')
  const isTold = status === 'AUDITING' || status === 'REJECT'
  return isTold && /^0*[1-9]\d*$/.test(id) ? id : undefined
}

/** For whom the order waits, or who has sent it back and why. */
export function approvalLines(
  status: string | null | undefined,
  nodes: (ApprovalNode | null)[] | null | undefined,
) {
  const tasks = listOf(nodes).filter(({ nodeType }) => nodeType === 'USER_TASK')
  if (status === 'AUDITING') {
    const name = tasks.find((task) => task.status === 'BEING')?.operatorName
    return name ? [`等待 ${name} 审核`] : []
  }
  if (status !== 'REJECT') return []
  const [refusal] = tasks.flatMap((task) => {
    const refused = listOf(task.approveInstances).find((answer) => answer.status === 'REJECT')
    return task.status === 'DONE' && refused ? [{ ...refused, by: task.operatorName }] : []
  })
  return refusal ? [`驳回理由：${refusal.comment || '-'}`, `审核人：${refusal.by || '-'}`] : []
}
