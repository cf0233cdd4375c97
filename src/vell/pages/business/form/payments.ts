import type { CreditLevelTerms, SettlementTerm } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Values } from './values'

export const isMissing = (value: unknown) => value == null || value === ''

/** The option that reads the same as the value, in the option's own type: pickers compare strictly. */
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
/** The terms to agree on under each payment scheme; under the other schemes all is paid in advance. */
const asked: Record<string, readonly PaymentName[]> = {
  TURN_UP_BEFORE_PAY: ['signingDayPay', 'enterDayPay'],
  PAY_IN_END: ['signingDayPay'],
  [onTime]: proposed,
}
export const asks = ({ settlementPaymentType, customerSignSubjectId }: Values, name: PaymentName) =>
  !isMissing(customerSignSubjectId) && Boolean(asked[settlementPaymentType ?? '']?.includes(name))

type Occasion = {
  isNewScheme?: boolean
  /** Terms to take anew from the customer's credit terms; all others stay as they are, even when empty. */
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
    const own = name === 'payDays' && clause ? (sameAmong(offers, values.payDays) ?? null) : values[name]
    const proposal = name === 'payDays' ? (own ?? offers[0]) : clause?.[name]
    return (isTaken ? proposal : null) ?? own
  }
  return Object.fromEntries(paymentNames.map((name) => [name, held(name)]))
}
