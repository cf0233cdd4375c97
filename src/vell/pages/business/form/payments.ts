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

/** What the terms propose and the user may type over. */
export const proposed: readonly PaymentName[] = ['beforeEnterPrepay', 'afterExitPayDays']

type Occasion = {
  isNewScheme?: boolean
  /** Amounts that were agreed under other terms: the new ones take their place. */
  outdated?: readonly PaymentName[]
}

/** Empties what the scheme does not ask, and fills in what the customer's credit terms say. */
export function payments(
  values: Values,
  terms: CreditLevelTerms | null | undefined,
  { isNewScheme = false, outdated = [] }: Occasion = {},
): Partial<SettlementTerm> {
  const scheme = values.settlementPaymentType ?? ''
  const clause = scheme === onTime ? terms?.settlementClause : undefined
  const held = (name: PaymentName) => {
    if (!asked[scheme]?.includes(name) || (isNewScheme && scheme !== onTime)) return null
    const own = values[name]
    if (name === 'payDays') {
      const offers = listOf(clause?.payDaysList)
      return offers.length ? (sameAmong(offers, own) ?? offers[0]) : (own ?? null)
    }
    const isTaken = isNewScheme || given.includes(name) || outdated.includes(name) || isMissing(own)
    return (isTaken ? clause?.[name] : null) ?? own
  }
  return Object.fromEntries(paymentNames.map((name) => [name, held(name)]))
}
