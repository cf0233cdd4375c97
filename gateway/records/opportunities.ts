import type { BusinessRecord, ExcavatorLine, RefitType } from '@/services/apis/types'
import type { constants } from '@/services/constants'
import type { Random } from '../random'
import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo, inDays } from '../time'
import { customers } from './customers'
import { defeatReasons } from './defeatReasons'
import { EXCAVATOR_MERCHANT } from './merchants'
import { merchantSubjects } from './merchantSubjects'
import { classes, models, type MachineModel } from './models'
import { projects } from './projects'

export type OpportunityStatus = keyof typeof constants.business.status

/** How many machines of one type a customer wants, and at what price. */
export type Demand = {
  /** The type of machine, level 3 of the tree. */
  spuId: Key
  num: number
  leasingDays: number
  taxDayPrice: number
  taxMonthPrice: number
  /** The models that will do; any of the type while there are none. */
  modelIds?: Key[]
  /** On which terms an excavator is wanted, as they were sent. */
  lease?: ExcavatorLease
}

export type ExcavatorLease = Omit<ExcavatorLine, 'id' | 'spuId' | 'num'>

/** What the form asks beyond the site and its machines, as it was sent. */
export type OpportunityTerms = Pick<
  BusinessRecord,
  | 'leasingModel'
  | 'logisticsMethods'
  | 'logisticFee'
  | 'freightInputType'
  | 'sign'
  | 'settlementTerm'
  | 'specialReplenish'
  | 'note'
  | 'extInfo'
>

/** A customer's demand for a site, until a lease order comes of it. */
export type Opportunity = {
  id: Key
  merchantId: Key
  /** Both may be missing until the approval starts. */
  projectId?: Key
  customerId?: Key
  salesId: Key
  status: OpportunityStatus
  demands: Demand[]
  entryDate: string
  createTime: string
  terms: OpportunityTerms
  /** Where they are not the usual ones. */
  refitPrices?: RefitType[]
  /** The customer has signed, and his site waits for the first machines. */
  isAwaitingEntry?: boolean
  /** Why it was lost: the reason's id and the user's words. */
  defeated?: { reasonId: string; remark: string }
}

// The first opportunities' states, in their usual proportion: most sites have machines, some want more.
const first: OpportunityStatus[] = [
  'SIGNED',
  'SIGNED',
  'WAIT_SIGN',
  'SIGNED',
  'SIGNED',
  'WAIT_SIGN',
  'SIGNED',
  'DEFEAT',
  'SIGNED',
  'WAIT_SIGN',
]
const further: OpportunityStatus[] = ['INCOMPLETE', 'WAIT_APPROVAL', 'APPROVED', 'APPROVAL_FAILED']

/** The usual terms: the machine alone, by the month. */
function leaseOf({ monthRent }: MachineModel): ExcavatorLease {
  const hours = 260
  const deviceTags = ['干租', '月租', `${hours}小时/月`, `${monthRent}元/月(含税)`, '单班']
  return {
    valuationWay: 1,
    leasingUnit: 1,
    quoteTax: 1,
    taxMonthPrice: monthRent,
    taxDayPrice: null,
    extInfo: JSON.stringify({
      leasingModel: 'DRY_LEASE',
      deviceWorkingHours: hours,
      deviceOvertimeFee: Math.floor(monthRent / hours),
      deviceShift: 0,
      deviceTags,
    }),
  }
}

function demandsFor(random: Random, merchantId: Key): Demand[] {
  const excavators = merchantId === EXCAVATOR_MERCHANT
  const types = classes.all().filter((row) => row.level === 3 && row.excavators === excavators)
  const wanted = Array.from({ length: random.int(1, excavators ? 2 : 3) }, () => random.pick(types).id)
  const leasingDays = random.pick([15, 30, 60, 90])
  return [...new Set(wanted)].map((spuId) => {
    const offered = models.all().filter((row) => row.spuId === spuId)
    const any = random.pick(offered)
    // Stores rent any model of a type, excavators go by the type's first one.
    const model = (excavators && offered[0]) || any
    return {
      spuId,
      num: random.int(1, excavators ? 2 : 5),
      leasingDays,
      taxDayPrice: model.dayRent,
      taxMonthPrice: model.monthRent,
      ...(excavators && { lease: leaseOf(model) }),
    }
  })
}

/** What is agreed about excavators alone: settled each month, the customer sees to the fuel. */
const excavatorSettlement = {
  settlementDayType: 2,
  settlementDay: 25,
  invoiceLimitDay: 15,
  startingPointType: 1,
}
const excavatorTerms = { projectContents: ['土方'], deviceFuelCost: 2 }

/** Sites whose customers fetch the machines, and sites to which the store brings them; carriers go to all others. */
const [fetchedFrom, broughtTo] = [
  [10, 26, 34, 46, 51, 61],
  [14, 36, 38],
]
const methodFor = (index: number) => (fetchedFrom.includes(index) ? 2 : broughtTo.includes(index) ? 3 : 1)

/** The terms of a complete opportunity: the customer pays ahead. */
function termsFor(merchantId: Key, customerId: Key, demands: Demand[], index: number): OpportunityTerms {
  const { id, enterpriseIds, place } = customers.get(customerId)
  const logisticsMethods = methodFor(index)
  return {
    leasingModel: 'DRY_LEASE',
    logisticsMethods,
    logisticFee: logisticsMethods === 2 ? 0 : 300 + 150 * demands.length,
    freightInputType: 0,
    sign: {
      customerSignSubjectId: enterpriseIds[0] ?? `P${id}`,
      storeSignSubjectId: partOf(merchantSubjects, merchantId)[0]?.id,
      customerAddress: place,
    },
    settlementTerm: {
      settlementPaymentType: 'FULL_PREPAY',
      invoiceType: 'SPECIAL_INVOICE',
      invoiceNode: 'FIRST_PAY_LAST_INVOICE',
      taxRate: 13,
      logisticsExemptionRule: 1,
      ...(merchantId === EXCAVATOR_MERCHANT && excavatorSettlement),
    },
    specialReplenish: { constructionContentTypes: ['STEEL_WORK'] },
    note: '',
    ...(merchantId === EXCAVATOR_MERCHANT && { extInfo: JSON.stringify(excavatorTerms) }),
  }
}

function defeatFor(index: number) {
  const reasons = defeatReasons.flatMap(({ children }) => children)
  const { id, forceCauseDesc } = reasons[index % reasons.length]!
  return { reasonId: id, remark: forceCauseDesc ? '客户已签给同行，下次提前报价' : '' }
}

/** Sites that wait for their first machines, of both merchants in turn: two machines each, which the yards have. */
const awaitingSites = [12, 55, 15, 59, 17, 52]
const firstMachines = { num: 2, leasingDays: 90 }

type Plan = { index: number; status: OpportunityStatus; isAwaitingEntry?: boolean }

const plans = (): Plan[] => [
  ...projects
    .all()
    .flatMap((_, index) =>
      [first[index % first.length], index % 2 ? further[(index >> 1) % further.length] : undefined]
        .filter((status) => status !== undefined)
        .map((status) => ({ index, status })),
    ),
  ...awaitingSites.map((index) => ({ index, status: 'SIGNED' as const, isAwaitingEntry: true })),
]

export const opportunities = new Collection<Opportunity>(20001, ofMerchant, (random) =>
  plans().flatMap(({ index, status, isAwaitingEntry }) => {
    const { id: projectId, merchantId, customerId, salesId, createTime } = projects.all()[index]!
    if (!customerId) return []
    const drawn = demandsFor(random, merchantId)
    const wanted = isAwaitingEntry ? drawn.slice(0, 1).map((line) => ({ ...line, ...firstMachines })) : drawn
    const entryDate = inDays(isAwaitingEntry ? 8 : random.int(2, 20)).slice(0, 10)
    const demands = wanted.map(({ lease, ...demand }) =>
      lease ? { ...demand, lease: { ...lease, entryDate } } : demand,
    )
    return {
      merchantId,
      projectId,
      customerId,
      salesId,
      status,
      isAwaitingEntry,
      demands,
      entryDate,
      createTime: [daysAgo(random.int(1, 30), random.int(9, 18)), createTime].sort()[1]!,
      // The form offers machines only once the way of leasing is chosen, so even a draft has one.
      terms:
        status === 'INCOMPLETE'
          ? { leasingModel: 'DRY_LEASE' }
          : termsFor(merchantId, customerId, demands, index),
      ...(status === 'DEFEAT' && { defeated: defeatFor(index) }),
    }
  }),
)
