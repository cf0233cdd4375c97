// What the fields of an opportunity mean for one another. Plain functions of what the form holds and of what the
// server has told: they run after every change, and again when an answer arrives, on what is typed by then.
import type {
  AddressRecord,
  Amount,
  CreditLevelTerms,
  DemandLine,
  Id,
  RefitType,
  SignSubject,
  SpuInventory,
  SpuStdPrice,
} from '@/services/apis/types'
import { constants } from '@/services/constants'
import { contentOf } from '@/services/contentOf'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { payments, sameAmong } from './payments'
import type { PaymentName } from './payments'
import type { Values } from './values'

export const { PLATFORM, SELF, MERCHANT } = constants.business.logisticsMethod

/** The server's answers. While one is missing, the rules that need it change nothing. */
export type Facts = {
  terms?: CreditLevelTerms | null
  /** The customer's own address. */
  address?: AddressRecord | null
  customerSubjects?: SignSubject[]
  merchantSubjects?: SignSubject[]
  taxRates?: Amount[]
  stock?: SpuInventory[]
  /** By the id of the type of machine. */
  prices?: Record<string, SpuStdPrice | null>
  /** The store's refit prices, and a summary of them or why there are none. */
  refit?: { prices?: RefitType[]; summary?: string; tip?: string | null }
  /** Customers may fetch the machines themselves. */
  canFetch?: boolean
}

/** General taxpayers. */
const GENERAL = 1
const GENERAL_RATE = 13

export const subjectOf = (subjects: SignSubject[] | undefined, id: Id | null | undefined) =>
  subjects?.find((subject) => isSameId(subject.id, id))

export const kindOf = (subject: SignSubject | undefined) => numberOf(subject?.taxpayerQualificationType)

export const hasFixedRate = (merchant: SignSubject | undefined) => kindOf(merchant) === GENERAL

/** Both sides of a contract are taxed alike: a merchant's subject of another kind gives way to the first that fits. */
function agreeSubjects({ customerSignSubjectId, storeSignSubjectId }: Values, facts: Facts): Partial<Values> {
  const kind = kindOf(subjectOf(facts.customerSubjects, customerSignSubjectId))
  const merchant = subjectOf(facts.merchantSubjects, storeSignSubjectId)
  if (!kind || !facts.merchantSubjects || kindOf(merchant) === kind) return {}
  const fitting = facts.merchantSubjects.find((subject) => kindOf(subject) === kind)
  return { storeSignSubjectId: fitting?.id ?? null, taxRate: hasFixedRate(fitting) ? GENERAL_RATE : null }
}

/** How many machines of which type, whatever they cost. */
export const numbersOf = (lines: Values['devices']) =>
  contentOf(
    listOf(lines)
      .map(({ spuId, num }) => `${spuId}×${numberOf(num)}`)
      .sort(),
  )

const noFreight = ({ logisticsMethods }: Values) => ({ logisticFee: logisticsMethods === SELF ? 0 : '' })

type Made = {
  /** `numbersOf` the machines before the change. */
  numbers: string
  /** What the field has told beside its value. */
  data?: unknown
}

/** What a change of one field does to others at once. */
export const effects: {
  [Name in keyof Values]?: (values: Values, facts: Facts, made: Made) => Partial<Values>
} = {
  logisticsMethods: noFreight,
  // Other machines or numbers need a new freight quote; other prices do not.
  devices: (values, _, { numbers }) => (numbersOf(values.devices) === numbers ? {} : noFreight(values)),
  logisticFee: (_values, _facts, { data }) => ({
    freightInputType: (data as { freightInputType?: number } | null | undefined)?.freightInputType ?? null,
  }),
  storeSignSubjectId: ({ storeSignSubjectId }, { merchantSubjects }) => ({
    taxRate: hasFixedRate(subjectOf(merchantSubjects, storeSignSubjectId)) ? GENERAL_RATE : null,
  }),
  customerSignSubjectId: agreeSubjects,
  settlementPaymentType: (values, { terms }) => payments(values, terms, { isNewScheme: true }),
}

/** The machines with the store's prices and stock. */
function completed(line: DemandLine, { prices, stock }: Facts): DemandLine {
  const { spuId, price, inventory } = line
  return {
    ...line,
    price: prices?.[String(spuId)] ?? price,
    inventory: stock ? stock.find((row) => isSameId(row.spuId, spuId)) : inventory,
  }
}

/** The value if it is still on offer, else null; unchanged while the options are not known. */
function offered<Value>(options: readonly Value[] | undefined, value: unknown) {
  return options ? (sameAmong(options, value) ?? null) : (value as Value)
}

const without = (values: Values, changes: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(changes).filter(
      ([name, value]) => contentOf(values[name as keyof Values] ?? null) !== contentOf(value ?? null),
    ),
  ) as Partial<Values>

/**
 * The form values that have to change to agree with the server's answers. Terms in `outdated` were agreed under other
 * credit terms.
 */
export function settled(values: Values, facts: Facts, outdated?: readonly PaymentName[]): Partial<Values> {
  const { terms, address, customerSubjects, merchantSubjects, taxRates } = facts
  const { customerAddress, devices, logisticsMethods } = values
  const schemes = terms && listOf(terms.settlementClause?.settlementPaymentTypes)
  const plans = terms && listOf(terms.logisticsExemptionRuleClause)
  const chosen: Partial<Values> = {
    customerSignSubjectId: offered(
      customerSubjects?.map(({ id }) => id),
      values.customerSignSubjectId,
    ),
    storeSignSubjectId: offered(
      merchantSubjects?.map(({ id }) => id),
      values.storeSignSubjectId,
    ),
    settlementPaymentType: offered(
      schemes?.map((scheme) => scheme.settlementPaymentType),
      values.settlementPaymentType,
    ),
  }
  const merchant = subjectOf(merchantSubjects, chosen.storeSignSubjectId)
  const rate = hasFixedRate(merchant) ? GENERAL_RATE : values.taxRate
  return without(values, {
    ...chosen,
    ...payments({ ...values, ...chosen }, terms, { outdated }),
    logisticsExemptionRule: offered(
      plans?.map((plan) => plan.logisticsExemptionRule),
      values.logisticsExemptionRule,
    ),
    taxRate: offered(taxRates, rate) ?? (hasFixedRate(merchant) ? rate : null),
    customerAddress: customerAddress?.fullAddress ? customerAddress : (address ?? customerAddress),
    devices: devices && listOf(devices).map((line) => completed(line, facts)),
    ...(logisticsMethods === SELF && { logisticFee: 0 }),
  })
}

export const isPriced = ({ taxMonthPrice, taxDayPrice }: DemandLine) =>
  numberOf(taxMonthPrice) > 0 && numberOf(taxDayPrice) > 0

/** Lines that were saved without a price start from the store's. */
export const withPrices = (lines: Values['devices']) =>
  listOf(lines).map((line) => ({
    ...line,
    taxMonthPrice: numberOf(line.taxMonthPrice) ? line.taxMonthPrice : line.price?.taxMonthPrice,
    taxDayPrice: numberOf(line.taxDayPrice) ? line.taxDayPrice : line.price?.taxDayPrice,
  }))

/** Which machines there are fewer of than wanted; nothing when there are enough. */
export function shortageIn(lines: Values['devices'], stock: readonly SpuInventory[] | null | undefined) {
  const short = listOf(stock).filter(({ spuId, inventoryNum }) =>
    listOf(lines).some((line) => isSameId(line.spuId, spuId) && numberOf(line.num) > numberOf(inventoryNum)),
  )
  const names = short.map(({ spuName, inventoryNum }) => `${spuName ?? ''}仅剩${numberOf(inventoryNum)}台`)
  return names.length ? `${names.join('，')}，库存不足，是否继续创建订单？` : ''
}
