import type { CreditLevelTerms, SettlementTerm } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Values } from './values'

export const isMissing = (value: unknown) => value === null || value === undefined || value === ''

const paymentNames = [
  'signingDayPay',
  'enterDayPay',
  'beforeEnterPrepay',
  'reconciliationDay',
  'payDays',
  'payRatio',
  'afterExitPayDays',
] as const
type PaymentName = (typeof paymentNames)[number]

const onTime = 'REPAY_ON_TIME'
/** What is agreed under each scheme; the others are paid ahead as a whole. */
const asked: Record<string, readonly PaymentName[]> = {
  TURN_UP_BEFORE_PAY: ['signingDayPay', 'enterDayPay'],
  PAY_IN_END: ['signingDayPay'],
  [onTime]: ['beforeEnterPrepay', 'reconciliationDay', 'payDays', 'payRatio', 'afterExitPayDays'],
}
export const asks = ({ settlementPaymentType, customerSignSubjectId }: Values, name: PaymentName) =>
  !isMissing(customerSignSubjectId) && Boolean(asked[settlementPaymentType ?? '']?.includes(name))

/** Nobody types these: the customer's credit decides. */
const given: readonly PaymentName[] = ['reconciliationDay', 'payRatio']

/** Empties what the scheme does not ask, and fills in what the customer's credit terms say. */
export function payments(
  values: Values,
  terms: CreditLevelTerms | null | undefined,
  isNewScheme = false,
): Partial<SettlementTerm> {
  const scheme = values.settlementPaymentType ?? ''
  const clause = scheme === onTime ? terms?.settlementClause : undefined
  const held = (name: PaymentName) => {
    if (!asked[scheme]?.includes(name) || (isNewScheme && scheme !== onTime)) return null
    const own = values[name]
    if (name === 'payDays') return isMissing(own) ? (listOf(clause?.payDaysList)[0] ?? null) : own
    const isTaken = isNewScheme || given.includes(name) || isMissing(own)
    return (isTaken ? clause?.[name] : null) ?? own
  }
  return Object.fromEntries(paymentNames.map((name) => [name, held(name)]))
}
