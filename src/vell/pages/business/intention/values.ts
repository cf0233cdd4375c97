import dayjs from 'dayjs'
import type { Amount, BusinessRecord, DemandLine, SettlementTerm, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { recordIn } from '@/services/recordIn'
import { isMissing } from '../form/payments'
import { isAmount, pick } from '../form/values'

const ownNames = [
  'id',
  'salesBdId',
  'customerId',
  'projectId',
  'devices',
  'logisticsMethods',
  'logisticFee',
  'freightInputType',
  'leasingModel',
  'merchantCustomerIdentityId',
] as const

export const settlementNames = [
  'afterExitPayDays',
  'beforeEnterPrepay',
  'enterDayPay',
  'invoiceLimitDay',
  'invoiceNode',
  'invoiceType',
  'payDays',
  'payRatio',
  'reconciliationDay',
  'recoverLimitDay',
  'settlementDay',
  'settlementDayType',
  'settlementPaymentType',
  'settlementPeriod',
  'signingDayPay',
  'taxRate',
  'startingPointType',
  'logisticsExemptionRule',
] as const

const signNames = ['customerAddress', 'customerSignSubjectId', 'storeSignSubjectId'] as const

const replenishNames = ['constructionContentTypes', 'constructionContentOther', 'threeFreeTwoHalved'] as const

const placed = new Set<string>([...ownNames, ...settlementNames, ...signNames, ...replenishNames])

/** What has no place in the record: it travels in `extInfo`, with whatever else a server's form asks. */
type Further = Sparse<{
  projectContents: string[]
  /** Who bears a cost: 1 the merchant, 2 the customer. */
  deviceFuelCost: number
  operatorMealsCost: number
  operatorLivingCost: number
  operatorLivingFee: Amount
  operatorOvertimeFee: Amount
  deviceWearingParts: string[]
  deviceWearingPartsOther: string
  settlementPaymentTypeOther: string
  specialContents: string
}>

/** An intention as its form holds it: the members of the three blocks and of `extInfo` stand beside its own. */
export type Values = Pick<BusinessRecord, (typeof ownNames)[number]> &
  Pick<SettlementTerm, (typeof settlementNames)[number]> &
  Pick<NonNullable<BusinessRecord['sign']>, (typeof signNames)[number]> &
  Pick<NonNullable<BusinessRecord['specialReplenish']>, (typeof replenishNames)[number]> &
  Further

const starting: Values = {
  devices: [],
  freightInputType: 0,
  recoverLimitDay: 15,
  invoiceType: 'SPECIAL_INVOICE',
  invoiceLimitDay: 15,
}

/** What the form starts from; `preset` fills in what a new intention's record lacks. */
export function valuesOf(record: BusinessRecord, preset?: object | null): Values {
  const further = Object.entries(recordIn(record.extInfo)).filter(([name]) => !placed.has(name))
  const values: Values = {
    ...starting,
    ...preset,
    ...pick(record, ownNames),
    ...pick(record.settlementTerm, settlementNames),
    ...pick(record.sign, signNames),
    ...pick(record.specialReplenish, replenishNames),
    ...Object.fromEntries(further),
  }
  return { ...values, devices: listOf(values.devices) }
}

/** The named members that the form has set. Emptied ones are sent as null, else the server would keep the old value. */
function dealtWith<Name extends keyof Values>(values: Values, names: readonly Name[]) {
  const there = names.filter((name) => name in values)
  return Object.fromEntries(
    there.map((name) => [name, isMissing(values[name]) ? null : values[name]]),
  ) as Pick<Values, Name>
}

/** When the first machine is wanted. */
function firstEntry(lines: (DemandLine & { entryDate?: string | null })[] | null | undefined) {
  const days = listOf(lines)
    .map(({ entryDate }) => dayjs(entryDate ?? ''))
    .filter((day) => day.isValid())
    .map((day) => day.format('YYYY-MM-DD'))
  return days.sort()[0] ?? null
}

/** What is sent to be saved. */
export function recordOf(values: Values): BusinessRecord {
  const { devices, logisticFee } = values
  const further = Object.entries(values).filter(([name]) => !placed.has(name))
  return {
    ...dealtWith(values, ownNames),
    entryDate: firstEntry(devices),
    logisticFee: isAmount(logisticFee) ? logisticFee : null,
    settlementTerm: dealtWith(values, settlementNames),
    sign: dealtWith(values, signNames),
    specialReplenish: dealtWith(values, replenishNames),
    extInfo: JSON.stringify(Object.fromEntries(further)),
  }
}
