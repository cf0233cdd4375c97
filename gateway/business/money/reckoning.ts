// What an order costs from one day to another, what was paid for it, and what is still owed. Estimates, calculators, bills,
// tasks and buttons ask here and calculate nothing by themselves.
import dayjs from 'dayjs'
import type { Amount } from '@/services/apis/types'
import { memberOf } from '../../memberOf'
import { Refusal } from '../../refusal'
import { adjustments, type Adjustment } from '../../records/adjustments'
import { damages } from '../../records/damages'
import { cameToNothing, funds, type Fund } from '../../records/funds'
import { feeTypes, inspections } from '../../records/inspections'
import { notices, type Notice } from '../../records/notices'
import { isSigned, orders, type Order } from '../../records/orders'
import { suspensions } from '../../records/suspensions'
import type { Key } from '../../store'
import { DAY, today } from '../../time'
import { entryDayOf, lineWith, linesOf, type AgreedLine } from '../orders/agreement'
import { orderOfDamage } from '../repairs/damageOrders'
import { isAllSent } from '../notices/launches'
import { halfDay, isOver, leasesOf } from '../notices/leases'
import { cents, endOfLease, rateOf, rentFor, yuan } from './rent'
import { freightOf, freightPart, freightPlanned, paymentOf, prepaymentOf, rentFrom } from '../orders/terms'

/** One sum that a machine costs its customer, in cents. */
export type Charge = {
  order: Order
  machineId: Key
  kind: 'rent' | 'freight' | 'other' | 'adjustment'
  name: string
  /** Rent covers days of one month, everything else belongs to one day. */
  from: string
  to: string
  amount: number
  /** Of rent: for how many days it is due, on how many others the machine stood still, and at what price. */
  rent?: { days: number; still: number; rate: ReturnType<typeof rateOf> }
}

export const sumOf = (charges: Pick<Charge, 'amount'>[]) =>
  charges.reduce((sum, { amount }) => sum + amount, 0)

export const monthOf = ({ from }: Charge) => from.slice(0, 7)

/** A machine's work for an order, as bills and their pages name it. */
export const workId = ({ order, machineId }: Charge) => `${order.id}-${machineId}`

/** One of `count` shares that make the whole together, to the cent: 100 in three are 33, 33 and 34. */
const shareOf = (whole: number, index: number, count: number) =>
  Math.floor((whole * (index + 1)) / count) - Math.floor((whole * index) / count)

/** A sum that belongs to one day. */
const onDay = (moment: string, charge: Omit<Charge, 'from' | 'to'>): Charge => {
  const day = moment.slice(0, 10)
  return { ...charge, from: day, to: day }
}

/** How much of the day's rent falls on the time before a moment; a day without a time counts as a whole. */
function partBefore(moment: string, whole: 0 | 1) {
  const time = moment.slice(11, 16)
  if (!time) return whole
  if (time < halfDay.from) return 0
  return time < halfDay.until ? 0.5 : 1
}

/** A machine's time on the site, as it was or is planned. Without an end it goes on. */
type Stay = {
  line: AgreedLine
  begin: string
  end?: string
  /** Days on which it stood still, for which its customer pays nothing. */
  still?: string[]
}

/** Whole and half days from one moment to another: 2.5 from 9 o'clock on the 2nd until noon of the 4th. */
const daysBetween = (from: string, to: string) =>
  Math.max(dayjs(to.slice(0, 10)).diff(from.slice(0, 10), 'day') + partBefore(to, 1) - partBefore(from, 0), 0)

/** For how many days of it rent is due by the end of a day. Who has had a machine pays for half a day at least. */
function daysOf({ begin, end, still = [] }: Stay, until: string) {
  const isOver = end !== undefined && end.slice(0, 10) <= until
  const last = isOver ? end : until
  const free = still
    .filter((day) => day <= last)
    .map((day) => daysBetween(begin > day ? begin : day, last.startsWith(day) ? last : day))
  const days = free.reduce((left, part) => left - part, daysBetween(begin, last))
  return Math.max(days, isOver ? 0.5 : 0)
}

const lastDay = ({ endDate }: Order) => (endDate < today() ? today() : endDate.slice(0, 10))

/** When a machine leaves as planned. Who keeps it longer pays for that too, and so does who extends the order. */
function plannedEnd(order: Order, line: AgreedLine, until: string) {
  const planned = endOfLease(rentFrom(order, entryDayOf(order, line)), [line])
  const end = planned < today() ? today() : planned
  return until > lastDay(order) && end.slice(0, 10) >= lastDay(order) ? undefined : end
}

/** On which days a machine stood still, as its merchant has confirmed. */
function stillOn({ id }: Order, machineId: Key) {
  const own = suspensions
    .all()
    .filter((row) => row.isConfirmed && row.orderId === id && row.machineId === machineId)
    .flatMap(({ from, days }) =>
      Array.from({ length: days }, (_, index) => dayjs(from).add(index, 'day').format(DAY)),
    )
  return [...new Set(own)]
}

/** The machines that have come. */
const staysOf = (order: Order, until: string) =>
  leasesOf(order).map((lease) => {
    const line = lineWith(order, lease.entry, lease.machineId)
    const begin = rentFrom(order, lease.begin)
    const still = stillOn(order, lease.machineId)
    return { ...lease, line, begin, still, end: lease.end ?? plannedEnd(order, line, until) }
  })

/**
 * Their rent until now, month by month. What all days until a month's end cost, less what was charged before, so that the
 * months add up to the cent: at 1000 for 30 days, 16 days of one month are 533.33, and the next 14 are 466.67.
 */
const rentsOf = (order: Order) =>
  staysOf(order, today()).flatMap((stay) => {
    const { machineId, line, end = today() } = stay
    const last = end < today() ? end.slice(0, 10) : today()
    const charges: Charge[] = []
    let before = { days: 0, still: 0 }
    for (let from = stay.begin.slice(0, 10); from <= last;) {
      const month = dayjs(from).endOf('month')
      const to = month.format(DAY) < last ? month.format(DAY) : last
      const days = daysOf(stay, to)
      const still = daysOf({ ...stay, still: [] }, to) - days
      const amount = rentFor(line, days) - rentFor(line, before.days)
      const rent = { days: days - before.days, still: still - before.still, rate: rateOf(line) }
      if (rent.days) charges.push({ order, machineId, kind: 'rent', name: '租金', from, to, amount, rent })
      before = { days, still }
      from = month.add(1, 'day').format(DAY)
    }
    return charges
  })

/** Whether a machine has left its site: some excavators end their work and stay there. */
const hasLeft = ({ stage, machineIds, leavingIds = machineIds }: Notice, machineId: Key) =>
  ['transport', 'confirm', 'done'].includes(stage) && leavingIds.includes(machineId)

/** For how many days a machine is rented: as agreed, unless it leaves early or stays longer. */
function leasingDaysOf(order: Order, { line, begin, exit, end }: ReturnType<typeof staysOf>[number]) {
  const days = dayjs((end ?? today()).slice(0, 10)).diff(begin.slice(0, 10), 'day') + 1
  const isEarly = exit && end && end.slice(0, 10) < endOfLease(begin, [line]).slice(0, 10)
  return isEarly ? days : Math.max(days, line.leasingDays)
}

/**
 * What each machine of a notice costs for its way; who rents it for long pays less, or nothing. Of 600 for three machines
 * two bear 200 each, and the third 100 if it stays for so long that half is waived.
 */
function waysOf(order: Order, notice: Notice, stays = staysOf(order, today())) {
  const { machineIds, lines, freight } = notice
  const agreed = new Map(linesOf(order).map((line) => [line.id, line]))
  const days = machineIds.length
    ? machineIds.map((machineId) => {
        const stay = stays.find(
          (row) => row.machineId === machineId && [row.entry, row.exit].includes(notice),
        )
        return stay ? leasingDaysOf(order, stay) : lineWith(order, notice, machineId).leasingDays
      })
    : lines.flatMap(({ lineId, num }) => Array<number>(num).fill(agreed.get(lineId)?.leasingDays ?? 0))
  return days.map((count, index) =>
    Math.round(shareOf(cents(freight), index, days.length) * freightPart(order, count)),
  )
}

/** The ways of the machines that have come. */
function freightsOf(order: Order) {
  const stays = staysOf(order, today())
  return stays
    .flatMap(({ machineId, entry, begin, exit, end }) => {
      const way = (notice: Notice, name: string, moment: string) => {
        const amount = waysOf(order, notice, stays)[notice.machineIds.indexOf(machineId)] ?? 0
        return onDay(moment, { order, machineId, kind: 'freight', name, amount })
      }
      const isGone = exit && end && hasLeft(exit, machineId)
      return [way(entry, '进退场运费', begin), ...(isGone ? [way(exit, '退场运费', end)] : [])]
    })
    .filter(({ amount }) => amount)
}

/** What was found at the order's machines on the site, once the customer has signed for it. */
const feesOf = (order: Order) =>
  inspections.all().flatMap(({ kind, noticeId, machineId, fees, time }) => {
    const notice = kind === 'enter' || kind === 'exit' ? notices.find(noticeId as Key) : undefined
    if (notice?.orderId !== order.id || notice.stage !== 'done') return []
    return fees.map(({ additionType, amount }) => {
      const name = memberOf(feeTypes, additionType) ?? '附加费用'
      return onDay(time, { order, machineId, kind: 'other', name, amount: cents(amount) })
    })
  })

const damagesOf = (order: Order) =>
  damages.all().flatMap((damage) => {
    const { machineId, billedOn } = damage
    if (!billedOn || orderOfDamage(damage)?.id !== order.id) return []
    const amount = cents(damage.amount)
    return onDay(billedOn, { order, machineId, kind: 'other', name: '定损费用', amount })
  })

/** Each machine of the month bears its share, so that the sums by machine add up too. */
function adjustmentCharges({ month, name, amount }: Adjustment, charges: Charge[]) {
  const own = charges.filter((charge) => monthOf(charge) === month)
  const works = [...new Map(own.map((charge) => [workId(charge), charge])).values()]
  return works.map(({ order, machineId, to }, index) => {
    const share = shareOf(cents(amount), index, works.length)
    return onDay(to, { order, machineId, kind: 'adjustment', name, amount: share })
  })
}

type Site = { projectId: Key; customerId: Key }

const paidBy = (paid: Fund[]) => paid.reduce((sum, { amount }) => sum + cents(amount), 0)

const fundsFor = ({ id }: Order) => funds.all().filter(({ orderId }) => orderId === id)

const paidOnlyFor = (order: Order) => paidBy(fundsFor(order))

/** What a customer's machines on a site have cost until now, and what he has paid for them by whatever way. */
export function ledgerOf({ projectId, customerId }: Site) {
  const isOwn = (row: { projectId?: Key; customerId?: Key }) =>
    row.projectId === projectId && row.customerId === customerId
  const own = orders.all().filter(isOwn)
  const fees = [rentsOf, freightsOf, feesOf, damagesOf].flatMap((chargesOf) => own.flatMap(chargesOf))
  const adjusted = adjustments.all().filter(isOwn)
  const charges = [...fees, ...adjusted.flatMap((adjustment) => adjustmentCharges(adjustment, fees))]
  /** Without naming an order. */
  const unnamed = funds.all().filter(isOwn)
  const paid = own.reduce((sum, order) => sum + paidOnlyFor(order), paidBy(unnamed))
  const reduced = adjusted.reduce((sum, { amount }) => sum + Math.max(-cents(amount), 0), 0)
  const open = Math.max(sumOf(charges) - paid, 0)
  return { orders: own, charges, reduced, unnamed, paid, open }
}

const launchesOf = ({ id }: Order) =>
  notices.all().filter(({ orderId, stage }) => orderId === id && stage !== 'cancelled')

/** The part of the agreed freight that no launch has charged yet. */
export function freightLeft(order: Order) {
  const launched = launchesOf(order).reduce((sum, { freight }) => sum + cents(freight), 0)
  return Math.max(freightOf(order) - launched, 0)
}

/** All ways of an order, also those that are still to come. */
function freightEstimate(order: Order) {
  const launched = launchesOf(order).flatMap((notice) => waysOf(order, notice))
  const left = isAllSent(order) ? 0 : freightLeft(order)
  const share = left && left / freightOf(order)
  return launched.reduce((sum, amount) => sum + amount, Math.round(share * freightPlanned(order)))
}

/**
 * What an order costs altogether, or by the end of a day; all that is no rent counts from the first day on. Of three
 * machines at 100 a day for 10 days, two that came on the first day cost 2000; the third, which is still to come, 1000 more.
 */
export function estimateOf(order: Order, day = lastDay(order), { charges } = ledgerOf(order)) {
  const until = day.slice(0, 10)
  const own = charges.filter((charge) => charge.order === order)
  if (order.status === 'END') return sumOf(own)
  const others = sumOf(own.filter(({ kind }) => kind !== 'rent' && kind !== 'freight'))
  const came = staysOf(order, until)
  const coming = linesOf(order).flatMap((line) => {
    const own = came.filter((stay) => stay.line.id === line.id)
    const exchanged = own.filter(({ exit }) => exit?.isExchange)
    const left = line.num - own.length + exchanged.length
    const begin = exchanged.at(-1)?.end ?? rentFrom(order, entryDayOf(order, line))
    const stay: Stay = { line, begin, end: plannedEnd(order, line, until) }
    return Array<Stay>(Math.max(left, 0)).fill(stay)
  })
  return [...came, ...coming].reduce(
    (sum, stay) => sum + rentFor(stay.line, daysOf(stay, until)),
    others + freightEstimate(order),
  )
}

/** What an order has cost, what is to be paid for it ahead, and what is held until its machines have left. */
function dueFor(order: Order, { charges }: ReturnType<typeof ledgerOf>, estimate: number) {
  const { before, after, deposit, isByBill } = paymentOf(order)
  const leases = leasesOf(order)
  const isGone = order.status === 'END' || (leases.length > 0 && leases.every(isOver))
  return {
    cost: sumOf(charges.filter((charge) => charge.order === order)),
    ahead: isGone && isByBill ? 0 : Math.min(leases.length ? after : before, estimate),
    held: isGone ? 0 : deposit,
    isByBill,
  }
}

/**
 * What was paid for an order, and what is to be paid now: ahead until that is used up, then what it has cost. Money for
 * its site serves what the signed orders there owe, one after the other; what is left then may serve any of them.
 *
 * In figures: 1500 were paid for a site, without naming an order. Its first order has cost 1000, so these serve it, and
 * nothing is owed. The second has cost 800: the other 500 serve it, and 300 are owed. Had 2000 been paid, 200 would be
 * left, which count as paid for whichever order is asked about.
 */
export function standingOf(order: Order) {
  const site = ledgerOf(order)
  let stock = paidBy(site.unnamed)
  const take = (most: number) => {
    const part = Math.max(Math.min(stock, most), 0)
    stock -= part
    return part
  }
  const rows = [...new Set([...site.orders, order])].map((one) => {
    const estimate = estimateOf(one, undefined, site)
    const due = dueFor(one, site, estimate)
    const own = paidOnlyFor(one)
    const paid = own + (isSigned(one) ? take(Math.max(due.cost, due.ahead) + due.held - own) : 0)
    return { one, ...due, estimate, paid, more: isSigned(one) ? estimate + due.held - paid : 0 }
  })
  const { cost, ahead, held, isByBill, estimate, more, ...row } = rows.find(({ one }) => one === order)!
  const paid = row.paid + take(more)
  const isPrepaid = prepaymentOf(order) > 0 && !cameToNothing(order)
  // Where the site owes nothing, its orders have cost nothing that is still to be paid.
  const owed = cost < ahead || isByBill ? ahead - paid : Math.min(cost - paid, site.open)
  return {
    paid,
    used: Math.min(paid, cost),
    owed: isPrepaid ? Math.max(owed + held, 0) : 0,
    toCome: Math.max(estimate + held - paid, 0),
  }
}

/**
 * What is left of the payments for ended orders, and once all of them have ended, of those for their site. What others
 * there have cost comes first: 3450 were paid for an order that has ended at 1900, and nothing for one beside it that has
 * cost 1000 so far. Of the 1550 that are left, 550 are free.
 */
export function leftOn({ orders, charges, paid, unnamed }: ReturnType<typeof ledgerOf>) {
  let stock = paid - sumOf(charges)
  const ended = orders.filter(({ status }) => status === 'END')
  const isOver = orders.every(({ status }) => status === 'END' || status === 'CANCEL')
  const sources = ended.map((order) => ({
    own: fundsFor(order),
    cost: sumOf(charges.filter((charge) => charge.order === order)),
  }))
  return [...sources, ...(isOver ? [{ own: unnamed, cost: 0 }] : [])].flatMap(({ own, cost }) => {
    let rest = Math.min(paidBy(own) - cost, stock)
    return own.toReversed().flatMap((fund) => {
      const amount = Math.min(cents(fund.amount), rest)
      if (amount <= 0) return []
      rest -= amount
      stock -= amount
      return { fund, amount }
    })
  })
}

export const owedFor = (order: Order) => standingOf(order).owed

/** Since when its machines have been rented. */
export const firstDayOf = (order: Order) =>
  leasesOf(order)
    .map(({ begin }) => begin.slice(0, 10))
    .sort()[0]

/** The last day that is paid already, if there is any. */
export function paidUntil(order: Order) {
  const [{ paid }, site] = [standingOf(order), ledgerOf(order)]
  const first = dayjs(firstDayOf(order) ?? order.entryDate.slice(0, 10))
  const days = Array.from({ length: dayjs(lastDay(order)).diff(first, 'day') + 1 }, (_, index) =>
    first.add(index, 'day').format(DAY),
  )
  return days.findLast((day) => estimateOf(order, day, site) <= paid)
}

/** What the staff have to collect of a prepaid order, once its machines are there, due or gone. */
export function collectionOf(order: Order) {
  const begin = firstDayOf(order) ?? order.entryDate.slice(0, 10)
  const isBegun = order.status === 'COMPLETED_SIGN' && begin <= today()
  const owed = isBegun || order.status === 'END' ? owedFor(order) : 0
  const leases = leasesOf(order)
  // Once all machines have left, what is owed is no payment ahead any more.
  return owed ? { owed, isRunning: !leases.length || !leases.every(isOver) } : undefined
}

function allowUpTo(toCome: number, amount: Amount, name: '订单' | '工程') {
  if (toCome <= 0) throw new Refusal(400, `该${name}已付清，请勿重复收款`)
  if (cents(amount) > toCome) throw new Refusal(400, `收款金额不能大于该${name}还需支付的 ${yuan(toCome)} 元`)
}

/**
 * A customer may pay ahead as much as he likes of what his order will cost, and what was proposed to him for a longer
 * lease.
 */
export function allowPayment(order: Order, amount: Amount = 0, proposed: Amount = 0) {
  if (cameToNothing(order)) throw new Refusal(400, '该订单已取消或已释放资金，不能收款')
  const { toCome } = standingOf(order)
  allowUpTo(toCome && Math.max(toCome, cents(proposed)), amount, '订单')
}

/** The same for all that his orders on a site will cost. */
export function allowSitePayment(of: Site, amount: Amount) {
  const site = ledgerOf(of)
  const whole = site.orders.filter(isSigned).reduce((sum, order) => {
    const estimate = estimateOf(order, undefined, site)
    return sum + estimate + dueFor(order, site, estimate).held
  }, 0)
  allowUpTo(Math.max(whole - site.paid, site.open), amount, '工程')
}
