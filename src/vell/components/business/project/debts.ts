import type { Amount, ReceivableProject } from '@/services/apis/types'

export type DebtValue = {
  amount2Pay: string | null
  amount2Overdue: string | null
  relProjects: ReceivableProject[]
}

/** With two decimals; nothing when there is nothing to sum, or when one amount is unknown. */
function sumOf(amounts: (Amount | null | undefined)[]) {
  const sum = amounts.reduce<number>(
    (total, amount) => total + (amount === undefined ? NaN : Number(amount)),
    0,
  )
  return sum ? sum.toFixed(2) : null
}

/** What a customer owes on these projects. */
export const debtOf = (relProjects: ReceivableProject[]): DebtValue => ({
  amount2Pay: sumOf(relProjects.map(({ amount2Pay }) => amount2Pay)),
  amount2Overdue: sumOf(relProjects.map(({ amount2Overdue }) => amount2Overdue)),
  relProjects,
})
