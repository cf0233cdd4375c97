import type { HeldId, PartsTreeNode, RepairPartLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'

const repairTypes = new Map<unknown, number>([
  ['REPAIR', 1],
  ['CHANGE', 2],
  ['ADD', 3],
])

export function findPart(nodes: PartsTreeNode[], id: HeldId): PartsTreeNode | undefined {
  for (const node of nodes) {
    const found = isSameId(node.id, id) ? node : findPart(listOf(node.subNode), id)
    if (found) return found
  }
  return undefined
}

/** What the work on a line costs. Where the parts list sets its hours, the user cannot. */
export function workOf(
  { repairWay, num, manHourAmount }: RepairPartLine,
  part?: PartsTreeNode,
): { isFixed: boolean; costs: Pick<RepairPartLine, 'manHourAmount' | 'manHourFee'> } {
  const standard = listOf(part?.standardWorkingHours).find(
    ({ repairType }) => Number(repairType) === repairTypes.get(repairWay),
  )?.standardWorkingHour
  const isFixed = numberOf(standard) > 0
  const hours = isFixed ? money.multiply(standard, num) : manHourAmount
  const manHourFee = money.print(money.multiply(hours, part?.workingHourQuotation))
  return { isFixed, costs: isFixed ? { manHourAmount: money.print(hours, 1), manHourFee } : { manHourFee } }
}
