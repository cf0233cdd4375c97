import type { Amount, PaymentConfirm } from '@/services/apis/types'
import { money } from '@/services/money'

export type PayMethod = 'ACCOUNT' | 'WECHAT' | 'ACCOUNT_AND_WECHAT'

const isAmount = (amount: Amount | null | undefined) =>
  amount != null && amount !== '' && Number.isFinite(Number(amount))

/** The ways to pay that the sum and the balance allow. A missing sum does not count as free. */
export function readPayment({
  paymentAmount,
  availableBalanceAmount,
  combinationPayInfoMap,
}: PaymentConfirm) {
  const isKnown = isAmount(paymentAmount)
  const isFree = isKnown && money.compare(paymentAmount, 0) === 0
  const isShort = money.compare(paymentAmount, availableBalanceAmount) > 0
  const hasChoice = isKnown && !isFree && Boolean(combinationPayInfoMap)
  const first: PayMethod = hasChoice && isShort ? 'WECHAT' : 'ACCOUNT'
  return {
    isKnown,
    isFree,
    isShort,
    hasBalance: money.compare(availableBalanceAmount, 0) > 0,
    hasChoice,
    first,
  }
}

export const usesWechat = (method: PayMethod) => method !== 'ACCOUNT'

/** What the purchase is sent with. */
export function paymentRequest(confirm: PaymentConfirm, method: PayMethod) {
  const { combinationPayInfoMap, ...paymentConfirm } = confirm
  return { paymentConfirm, payInfos: combinationPayInfoMap?.[method] }
}
export type PaymentRequest = ReturnType<typeof paymentRequest>
