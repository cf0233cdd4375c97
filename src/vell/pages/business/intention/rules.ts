// What the fields of an intention mean for one another. Plain functions of what the form holds and of what the server
// has told: they run after a change, and again when an answer arrives, on what is typed by then.
import type { FormHandle } from '@/kit/form/types'
import type {
  Amount,
  CreditLevelTerms,
  CustomerRecord,
  SalesPerson,
  SignSubject,
} from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { isMissing } from '../form/payments'
import { pick } from '../form/values'
import { settlementNames } from './values'
import type { Values } from './values'

export const WET = 'WET_LEASE'
export const OTHER = '其他'
/** Who bears a cost. */
export const CUSTOMER = 2

export type Configs = Parameters<FormHandle<Values>['setConfigs']>[0]

/** The server's answers. While one is missing, the rules that need it change nothing. */
export type Facts = {
  staff?: SalesPerson[]
  customer?: CustomerRecord | null
  customerSubjects?: SignSubject[]
  merchantSubjects?: SignSubject[]
  terms?: CreditLevelTerms | null
}

export type Outcome = { values?: Partial<Values>; configs?: Configs }

type Rule = (values: Values, facts: Facts) => Outcome

const taxRates: Record<string, Amount[]> = { DRY_LEASE: [13, 3, 1], [WET]: [9, 3, 1, 0] }

const exemptions: Record<string, string> = {
  2: '如租期未满三个月由乙方承担往返运费，租期满三个月的免单边运费，租期满六个月的免往返运费。',
  3: '如租期未满两个月由乙方承担往返运费，租期满两个月的免单边运费，租期满四个月的免往返运费。',
}

const VERIFIED = 2

const ratesFor = ({ leasingModel }: Values) => taxRates[leasingModel ?? ''] ?? []

/** The operator's meals and lodging are the customer's affair. */
export const isByCustomer = ({ operatorMealsCost, operatorLivingCost }: Values) =>
  operatorMealsCost === CUSTOMER && operatorLivingCost === CUSTOMER

/** Whoever makes an intention looks after it himself, if he is one of those who do. */
export const setSalesBdId =
  (isNew: boolean): Rule =>
  ({ salesBdId }, { staff }) => {
    const self = listOf(staff).find(({ currentUser }) => currentUser)
    return {
      values: { salesBdId: salesBdId ?? self?.id },
      configs: { salesBdId: { options: listOf(staff), ...(isNew && self && { disabled: true }) } },
    }
  }

export const setCustomerAddress: Rule = ({ customerAddress }, { customer }) =>
  customer && !customerAddress?.fullAddress ? { values: { customerAddress: customer.contactAddress } } : {}

export const setCustomerSignSubjectId: Rule = (
  { customerId, customerSignSubjectId },
  { customerSubjects },
) => {
  if (!customerSubjects) return {}
  const chosen = customerSubjects.find(({ id }) => isSameId(id, customerSignSubjectId))
  const isVerified = numberOf(chosen?.authStatusEnum) === VERIFIED
  return {
    values: { customerSignSubjectId: chosen?.id },
    configs: {
      customerSignSubjectId: {
        options: customerSubjects,
        errorText: isVerified ? '' : chosen?.authNotice,
        customerId,
      },
    },
  }
}

export const setStoreSignSubjectId: Rule = (_, { merchantSubjects }) => ({
  configs: { storeSignSubjectId: { options: listOf(merchantSubjects) } },
})

export const setDevices: Rule = ({ leasingModel }) => ({ configs: { devices: { leasingModel } } })

const setLogisticFee: Rule = ({ logisticsMethods }) =>
  logisticsMethods === constants.business.logisticsMethod.SELF ? { values: { logisticFee: 0 } } : {}

/** The customer's credit terms replace what was agreed, except for `payDays` and `settlementPaymentType`. */
export const setPayDays: Rule = (values, { terms }) => {
  if (!terms || !values.customerSignSubjectId) return {}
  const { payDays, settlementPaymentType, ...given } = pick(terms.settlementClause, settlementNames)
  const days = listOf(terms.settlementClause?.payDaysList)
  return {
    values: { ...given, ...(isMissing(values.payDays) && { payDays: days[0] }) },
    configs: { payDays: { options: days.map((count) => ({ label: count, value: count })) } },
  }
}

export const setTaxRate: Rule = (values) => ({
  values: { taxRate: values.taxRate ?? ratesFor(values)[0] },
  configs: { taxRate: { options: ratesFor(values).map((rate) => ({ label: `${rate}%`, value: rate })) } },
})

export const setLogisticsExemptionRule: Rule = ({ logisticsExemptionRule }) => ({
  configs: { logisticsExemptionRule: { helpText: exemptions[logisticsExemptionRule ?? ''] } },
})

const setInvoiceType: Rule = ({ invoiceType }) =>
  invoiceType === 'NO_INVOICING' ? { values: { invoiceLimitDay: undefined } } : {}

const setDeviceWearingParts: Rule = ({ deviceWearingParts }) =>
  deviceWearingParts?.includes(OTHER) ? {} : { values: { deviceWearingPartsOther: undefined } }

const setOperatorLivingFee: Rule = (values) =>
  isByCustomer(values) ? { values: { operatorLivingFee: undefined } } : {}

/** Resets the tax rate and the machines, which were chosen for the other way of leasing. */
export const changeLeasingModel =
  (isFirst: boolean): Rule =>
  (values) => ({
    values: { taxRate: ratesFor(values)[0], ...(!isFirst && { devices: [] }) },
  })

/** What a change of a field does to others at once. */
export const effects: { [Name in keyof Values]?: Rule[] } = {
  // Address and signing subjects were the previous customer's. The field itself can load the new one's subjects.
  customerId: [
    ({ customerId }) => ({
      values: { customerAddress: undefined },
      configs: { customerSignSubjectId: { customerId, options: [], errorText: '' } },
    }),
  ],
  // These were agreed for another subject, and only the credit terms fill them in.
  customerSignSubjectId: [() => ({ values: { payRatio: undefined, reconciliationDay: undefined } })],
  logisticsMethods: [setLogisticFee],
  devices: [setLogisticFee, setPayDays],
  logisticFee: [setLogisticFee, setPayDays],
  settlementPaymentType: [setPayDays],
  invoiceType: [setInvoiceType],
  deviceWearingParts: [setDeviceWearingParts],
  logisticsExemptionRule: [setLogisticsExemptionRule],
  operatorMealsCost: [setOperatorLivingFee],
  operatorLivingCost: [setOperatorLivingFee],
}

/** What follows from the rules, one after the other. The agreed fields keep their values. */
export function follow(
  rules: readonly Rule[],
  values: Values,
  facts: Facts,
  agreed: readonly string[] = [],
): Required<Outcome> {
  const outcome: Required<Outcome> = { values: {}, configs: {} }
  for (const rule of rules) {
    const next = rule({ ...values, ...outcome.values }, facts)
    const open = Object.entries({ ...next.values }).filter(([name]) => !agreed.includes(name))
    Object.assign(outcome.values, Object.fromEntries(open))
    outcome.configs = withConfigs(outcome.configs, next.configs)
  }
  return outcome
}

/** Lays settings over others, field by field. */
export function withConfigs(configs: Configs, more: Configs = {}): Configs {
  const names = Object.keys(more) as (keyof Configs)[]
  return {
    ...configs,
    ...Object.fromEntries(names.map((name) => [name, { ...configs[name], ...more[name] }])),
  }
}
