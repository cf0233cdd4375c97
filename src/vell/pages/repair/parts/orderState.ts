import type { RepairWorkOrder } from '@/services/apis/types'

export const isRepairTypeInnerOnly = ({ repairType }: RepairWorkOrder) => repairType === 'INNER_NOT_OUTER'

/** Without any repair: by phone, or because nothing was broken. */
const isSolvedAhead = ({ solution }: RepairWorkOrder) =>
  solution?.solutionType === 'PHONE_COMPLETION' || solution?.solutionType === 'ERR_FREE'

const plannedNodes = ['SUBMIT_ERR', 'SUBMIT_RESULT', 'REJECT', 'FINISHED', 'REPAIRING']

/** Which cards have something to say about an order. */
export function shownCards(order: RepairWorkOrder) {
  const { status, newestNode, repairType, solution } = order
  const isFinishedFaultless = status === 'FINISHED' && isSolvedAhead(order)
  const isSolvedByPhone = status === 'FINISHED' && solution?.solutionType === 'PHONE_COMPLETION'
  return {
    handling: status !== 'WAIT_COMMUNICATION' && status !== 'WAIT_DISPATCH' && !isFinishedFaultless,
    plan: plannedNodes.includes(newestNode?.type ?? '') && !isSolvedAhead(order),
    faultless: isFinishedFaultless,
    phoneSummary: status !== 'WAIT_COMMUNICATION' && !isSolvedByPhone,
    damage: solution?.canDamageOrder === true && repairType !== 'OUTER',
    customer: repairType === 'INNER_NOT_OUTER' || repairType === 'INNER_HAS_OUTER',
  }
}
