import type { Amount, ReceivableProject } from '@/services/apis/types'
import { money } from '@/services/money'

export type DebtValue = {
  amount2Pay: string | null
  amount2Overdue: string | null
  relProjects: ReceivableProject[]
}

/** With two decimals; nothing when there is nothing to sum, or when one amount is unknown. */
function sumOf(amounts: (Amount | null | undefined)[]) {
  if (amounts.some((amount) => amount === undefined || Number.isNaN(Number(amount)))) return null
  const sum = money.add(...amounts)
  return money.compare(sum, 0) ? money.print(sum) : null
}

/** What a customer owes on these projects. */
export const debtOf = (relProjects: ReceivableProject[]): DebtValue => ({
  amount2Pay: sumOf(relProjects.map(({ amount2Pay }) => amount2Pay)),
  amount2Overdue: sumOf(relProjects.map(({ amount2Overdue }) => amount2Overdue)),
  relProjects,
})
