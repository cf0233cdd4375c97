import type { BusinessRecord, CreditLevelTerms, SettlementTerm } from '@/services/apis/types'
import { withNulls } from '@/services/withNulls'
import { isMissing } from './payments'

type Blocks = 'sign' | 'settlementTerm' | 'specialReplenish'
type Block<Name extends Blocks> = NonNullable<BusinessRecord[Name]>

/** An opportunity as the form holds it: the members of its three blocks stand beside its own. */
export type Values = Omit<BusinessRecord, Blocks> & Block<'sign'> & SettlementTerm & Block<'specialReplenish'>

export const initialValues: Values = { invoiceType: 'SPECIAL_INVOICE', logisticsMethods: 1 }

const settlementNames = [
  'invoiceNode',
  'invoiceType',
  'settlementPaymentType',
  'taxRate',
  'modifyPrice',
  'signingDayPay',
  'enterDayPay',
  'beforeEnterPrepay',
  'reconciliationDay',
  'payDays',
  'payRatio',
  'afterExitPayDays',
  'specialAgreementContent',
  'logisticsExemptionRule',
] as const
const signNames = ['customerAddress', 'customerSignSubjectId', 'storeSignSubjectId'] as const
const replenishNames = ['constructionContentTypes', 'constructionContentOther'] as const

/** The named members that are there. */
export function pick<Source extends object, Name extends keyof Source>(
  source: Source | null | undefined,
  names: readonly Name[],
) {
  const there = names.filter((name) => source?.[name] != null)
  return Object.fromEntries(there.map((name) => [name, source![name]])) as Pick<Source, Name>
}

/** All of the named members; what the user has emptied is told as null, or the old value would stay. */
const all = <Source extends object, Name extends keyof Source>(source: Source, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, isMissing(source[name]) ? null : source[name]])) as {
    [Member in Name]: Source[Member] | null
  }

/** These two are the user's own choice among what the terms allow. */
const chosen: readonly string[] = ['payDays', 'settlementPaymentType']
const givenNames = settlementNames.filter((name) => !chosen.includes(name))

/** What the form starts from: what was agreed, and over it what the customer's credit terms say by now, if given. */
export function valuesOf(record: BusinessRecord, terms?: CreditLevelTerms | null): Values {
  const { sign, settlementTerm, specialReplenish, leasingModel, ...own } = record
  return {
    ...initialValues,
    ...pick(own, Object.keys(own) as (keyof typeof own)[]),
    ...pick(settlementTerm, settlementNames),
    ...pick(terms?.settlementClause, givenNames),
    ...pick(sign, signNames),
    ...pick(specialReplenish, replenishNames),
  }
}

export const isAmount = (fee: unknown) => /^\d+\.?\d*$/.test(String(fee ?? ''))
const isCount = (days: unknown) => /^[1-9]\d*$/.test(String(days ?? ''))

/** Whether the other kinds of work are asked for. */
export const hasOtherWork = ({ constructionContentTypes }: Values) =>
  Boolean(constructionContentTypes?.includes('OTHER'))

/** What is sent to be saved. */
export function recordOf(values: Values): BusinessRecord {
  const { logisticFee } = values
  const afterExitPayDays = isCount(values.afterExitPayDays) ? values.afterExitPayDays : null
  const constructionContentOther = hasOtherWork(values) ? values.constructionContentOther : null
  const sent = { ...withNulls(values), afterExitPayDays, constructionContentOther }
  return {
    customerId: null,
    devices: [],
    entryDate: null,
    leasingModel: 'DRY_LEASE',
    // The form starts anew for another customer, without one.
    note: null,
    projectId: null,
    ...sent,
    logisticFee: isAmount(logisticFee) ? logisticFee : null,
    settlementTerm: all(sent, settlementNames),
    sign: all(sent, signNames),
    specialReplenish: all(sent, replenishNames),
  }
}
