// What an order's terms mean in money: how it is paid, from when on rent is due, and how much of the freight.
import dayjs from 'dayjs'
import type { SettlementTerm } from '@/services/apis/types'
import { memberOf } from '../../memberOf'
import type { Order } from '../../records/orders'
import { DAY, TIME } from '../../time'
import { entryDayOf, termsOf } from './agreement'
import { cents, endOfLease, firstRent, MONTH } from '../money/rent'

type Agreed = Pick<Order, 'opportunityId' | 'contractTerms' | 'lines'>

const settlementOf = (order: Agreed) => termsOf(order).settlementTerm ?? {}

/** When bills are settled: after so many days each, or on a day of the month. */
export const settledOn = ({ settlementDayType, settlementPeriod, settlementDay }: SettlementTerm) =>
  ({ 1: `进场后每${settlementPeriod}天结算`, 2: `进场后每月${settlementDay}号结算` })[settlementDayType ?? 0]

/** From when on rent is due. */
const starts = {
  1: { text: '进场当日起租', daysLater: 0 },
  2: { text: '进场次日起租', daysLater: 1 },
  // The day that was written down as a machine's delivery.
  3: { text: '正式使用时起租', daysLater: 0 },
}

export const startOf = (order: Agreed) =>
  memberOf(starts, String(settlementOf(order).startingPointType ?? ''))

/** When a machine's rent begins that comes at a moment, or on a day. */
export function rentFrom(order: Agreed, entry: string) {
  const { daysLater = 0 } = startOf(order) ?? {}
  return daysLater
    ? dayjs(entry)
        .add(daysLater, 'day')
        .format(entry.length > DAY.length ? TIME : DAY)
    : entry
}

/** When the last of an order's machines is to go: each is wanted from its own day on. */
export const plannedEndOf = (order: Agreed & Pick<Order, 'entryDate'>) =>
  order.lines
    .map((line) => endOfLease(rentFrom(order, entryDayOf(order, line)), [line]))
    .sort()
    .at(-1) ?? endOfLease(order.entryDate, [])

/** After how many months of lease the customer pays for one way only, and after how many for none. */
const exemptions = {
  1: { text: '不减免', clause: '按实际运费收取，无减免。' },
  2: { text: '六免三减半', half: 3, free: 6, clause: '租期满三个月的免单边运费，满六个月的免往返运费。' },
  3: { text: '四免两减半', half: 2, free: 4, clause: '租期满两个月的免单边运费，满四个月的免往返运费。' },
  4: { text: '三免两减半', half: 2, free: 3, clause: '租期满两个月的免单边运费，满三个月的免往返运费。' },
  5: { text: '双月免运费', free: 2, clause: '租期满两个月的免往返运费。' },
}

type Exemption = { text: string; clause: string; half?: number; free?: number }

export const exemptionBy = (rule: unknown): Exemption | undefined => memberOf(exemptions, String(rule ?? ''))

export const exemptionOf = (order: Agreed) => exemptionBy(settlementOf(order).logisticsExemptionRule)

/** How much of a machine's freight is due that is rented for so many days. */
export function freightPart(order: Agreed, days: number) {
  const { half = Infinity, free = Infinity } = exemptionOf(order) ?? {}
  if (days >= free * MONTH) return 0
  return days >= half * MONTH ? 0.5 : 1
}

/** What it costs to bring the machines and to fetch them again, as agreed, whoever will be exempted of it. */
export const freightOf = (order: Agreed) => cents(termsOf(order).logisticFee)

const countOf = ({ lines }: Agreed) => lines.reduce((sum, { num }) => sum + num, 0)

/** What is to be paid of it if all machines stay as long as planned. */
export const freightPlanned = (order: Agreed) =>
  order.lines.reduce(
    (sum, { num, leasingDays }) =>
      sum + Math.round((freightOf(order) * num * freightPart(order, leasingDays)) / countOf(order)),
    0,
  )

/** The sums of which a way of paying is made up. */
type Basis = {
  /** As it was agreed: who will be exempted has first to keep his machines for so long. */
  freight: number
  /** The rent of the first month, or of a shorter lease. */
  month: number
  /** What the terms name for the day of signing, and for that of the entry. */
  signing: number
  entry: number
}

type Way = {
  /** As contracts call it. */
  code?: number
  text: string
  /** What is due before the machines come. */
  ahead?: (basis: Basis) => number
  /** What is due in all once they have come, if that is more. */
  onEntry?: (basis: Basis) => number
  /** For how many months' rent money is held until the machines have left. */
  deposit?: number
  /** The rest is due by its bills: nobody asks for it ahead. */
  isByBill?: boolean
}

// prettier-ignore
const ways: Record<string, Way> = {
  SEGMENT_PREPAY: { code: 1, text: '分段预付', ahead: ({ freight }) => freight, onEntry: ({ freight, month }) => freight + month },
  FULL_PREPAY: { code: 2, text: '全额预付', ahead: ({ freight, month }) => freight + month },
  BET_ONE_PAY_ONE: { code: 3, text: '押一付一', ahead: ({ month }) => month, deposit: 1 },
  BET_TWO_PAY_ONE: { code: 4, text: '押二付一', ahead: ({ month }) => month, deposit: 2 },
  REPAY_ON_TIME: { code: 5, text: '按期付款', isByBill: true },
  OTHERS: { code: 99, text: '其他', isByBill: true },
  TURN_UP_BEFORE_PAY: { text: '设备到场前付款', ahead: ({ signing }) => signing, onEntry: ({ signing, entry }) => signing + entry },
  PAY_IN_END: { text: '用车完结', ahead: ({ signing }) => signing, isByBill: true },
}

export const wayOfPaying = ({ settlementPaymentType }: Pick<SettlementTerm, 'settlementPaymentType'>) =>
  memberOf(ways, settlementPaymentType ?? '')

/** How an order is paid: in the words of its contract, and in sums. */
export function paymentOf(order: Agreed) {
  const { signingDayPay, enterDayPay, beforeEnterPrepay, ...terms } = settlementOf(order)
  const {
    code,
    text,
    ahead,
    onEntry,
    deposit = 0,
    isByBill = false,
  } = wayOfPaying(terms) ?? { text: '', isByBill: true }
  const month = firstRent(order.lines)
  const basis = {
    freight: freightOf(order),
    month,
    signing: cents(signingDayPay),
    entry: cents(enterDayPay),
  }
  // A sum that was agreed by itself is due before the machines come, however the rest is paid.
  const before = Math.max(ahead?.(basis) ?? 0, cents(beforeEnterPrepay))
  return {
    code,
    text,
    isByBill,
    before,
    after: Math.max(onEntry?.(basis) ?? 0, before),
    deposit: deposit * month,
  }
}

/** All that is to be paid ahead for an order. */
export function prepaymentOf(order: Agreed) {
  const { after, deposit } = paymentOf(order)
  return after + deposit
}
