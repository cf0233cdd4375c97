import type { CreditLevelTerms, SettlementTerm } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Values } from './values'

export const isMissing = (value: unknown) => value == null || value === ''

/** The offered value that is meant, as the server writes it there: pickers compare strictly. */
export const sameAmong = <Value>(options: readonly Value[], value: unknown) =>
  isMissing(value) ? undefined : options.find((option) => String(option) === String(value))

const paymentNames = [
  'signingDayPay',
  'enterDayPay',
  'beforeEnterPrepay',
  'reconciliationDay',
  'payDays',
  'payRatio',
  'afterExitPayDays',
] as const
export type PaymentName = (typeof paymentNames)[number]

/** What the customer's credit terms propose. */
export const proposed: readonly PaymentName[] = [
  'beforeEnterPrepay',
  'reconciliationDay',
  'payDays',
  'payRatio',
  'afterExitPayDays',
]

const onTime = 'REPAY_ON_TIME'
/** What is agreed under each scheme; the others are paid ahead as a whole. */
const asked: Record<string, readonly PaymentName[]> = {
  TURN_UP_BEFORE_PAY: ['signingDayPay', 'enterDayPay'],
  PAY_IN_END: ['signingDayPay'],
  [onTime]: proposed,
}
export const asks = ({ settlementPaymentType, customerSignSubjectId }: Values, name: PaymentName) =>
  !isMissing(customerSignSubjectId) && Boolean(asked[settlementPaymentType ?? '']?.includes(name))

type Occasion = {
  isNewScheme?: boolean
  /** What is to be proposed anew; all else stays as it is, also when it is emptied. */
  outdated?: readonly PaymentName[]
}

/** Empties what the scheme does not ask, and fills in what the customer's credit terms propose. */
export function payments(
  values: Values,
  terms: CreditLevelTerms | null | undefined,
  { isNewScheme = false, outdated = [] }: Occasion = {},
): Partial<SettlementTerm> {
  const scheme = values.settlementPaymentType ?? ''
  const clause = scheme === onTime ? terms?.settlementClause : undefined
  const held = (name: PaymentName) => {
    if (!asked[scheme]?.includes(name) || (isNewScheme && scheme !== onTime)) return null
    const isTaken = isNewScheme || outdated.includes(name)
    const offers = listOf(clause?.payDaysList)
    const own = name === 'payDays' ? (sameAmong(offers, values.payDays) ?? values.payDays) : values[name]
    const proposal = name === 'payDays' ? (sameAmong(offers, own) ?? offers[0]) : clause?.[name]
    return (isTaken ? proposal : null) ?? own
  }
  return Object.fromEntries(paymentNames.map((name) => [name, held(name)]))
}
