import type { ContractFees } from '@/services/apis/types'
import { money } from '@/services/money'

/** Whether a part of the fees is an estimate. */
export const isPartlyOpen = ({ contractUnsignedAmount }: ContractFees) =>
  money.compare(contractUnsignedAmount, 0) > 0

/** "应收: 80.00元 ｜ 预估: 20.00元", once a part is an estimate. */
export function contractSummary(fees: ContractFees) {
  if (!isPartlyOpen(fees)) return ''
  const parts = [
    ['应收', fees.contractSignedAmount],
    ['预估', fees.contractUnsignedAmount],
  ] as const
  return parts
    .filter(([, amount]) => money.compare(amount, 0))
    .map(([label, amount]) => `${label}: ${amount}元`)
    .join(' ｜ ')
}
