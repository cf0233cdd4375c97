// What an order costs from one day to another, what was paid for it, and what is still owed. Estimates, calculators, bills,
// tasks and buttons ask here and reckon nothing by themselves.
import dayjs from 'dayjs'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { adjustments, type Adjustment } from '../seed/adjustments'
import { damages } from '../seed/damages'
import { cameToNothing, funds, type Fund } from '../seed/funds'
import { feeTypes, inspections } from '../seed/inspections'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { notices, type Notice } from '../seed/notices'
import type { Demand } from '../seed/opportunities'
import { orders, type Order } from '../seed/orders'
import type { Key } from '../store'
import { DAY, today } from '../time'
import { orderOfDamage } from './damageOrders'
import { stillToCome } from './launches'
import { halfDay, leasesOf, type Lease } from './leases'
import { cents, endOfLease, freightOf, prepaymentOf, rateOf, rentFor } from './rent'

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
  /** Of rent: for how many days it is due, and at what price. */
  rent?: { days: number; rate: ReturnType<typeof rateOf> }
}

export const sumOf = (charges: Pick<Charge, 'amount'>[]) =>
  charges.reduce((sum, { amount }) => sum + amount, 0)

export const monthOf = ({ from }: Charge) => from.slice(0, 7)

/** A machine's work for an order, as bills and their pages name it. */
export const workId = ({ order, machineId }: Charge) => `${order.id}-${machineId}`

/** One of `count` shares that make the whole together, to the cent. */
const shareOf = (whole: number, index: number, count: number) =>
  Math.floor((whole * (index + 1)) / count) - Math.floor((whole * index) / count)

/** The line by which a machine is rented. */
const lineOf = ({ lines }: Order, machineId: Key) => {
  const { spuId } = models.get(machines.get(machineId).modelId)
  return lines.find((line) => line.spuId === spuId) ?? lines[0]
}

/** The same days, month by month. */
function monthsOf(first: string, last: string) {
  const months: Pick<Charge, 'from' | 'to'>[] = []
  for (let from = first; from <= last;) {
    const end = dayjs(from).endOf('month').format(DAY)
    months.push({ from, to: end < last ? end : last })
    from = dayjs(end).add(1, 'day').format(DAY)
  }
  return months
}

/** How much of the day's rent falls on the time before a moment; a day without a time counts as a whole. */
function partBefore(moment: string, whole: 0 | 1) {
  const time = moment.slice(11, 16)
  if (!time) return whole
  if (time < halfDay.from) return 0
  return time < halfDay.until ? 0.5 : 1
}

/** What a stay costs until a day, month by month. */
function rentsOf({ begin, end = '' }: Pick<Lease, 'begin' | 'end'>, line: Demand, until: string) {
  const [first, last] = [begin.slice(0, 10), end.slice(0, 10)]
  let [stay, sum] = [0, 0]
  return monthsOf(first, last && last < until ? last : until).flatMap(({ from, to }) => {
    const unpaid = (from === first ? partBefore(begin, 0) : 0) + (to === last ? 1 - partBefore(end, 1) : 0)
    const days = dayjs(to).diff(from, 'day') + 1 - unpaid
    if (days <= 0) return []
    stay += days
    const amount = rentFor(line, stay) - sum
    sum += amount
    return [{ from, to, amount, rent: { days, rate: rateOf(line) } }]
  })
}

const plannedEnd = ({ entryDate }: Order, line: Demand) => endOfLease(entryDate, [line])

/** The rent of the machines that have come. They leave as planned; who keeps them longer pays for that too. */
const leaseRents = (order: Order, until: string) =>
  leasesOf(order).flatMap((lease): Charge[] => {
    const { machineId } = lease
    const line = lineOf(order, machineId)
    if (!line) return []
    const planned = plannedEnd(order, line)
    const end = lease.end ?? (planned.slice(0, 10) > today() ? planned : undefined)
    return rentsOf({ ...lease, end }, line, until).map((rent) => ({
      ...{ order, machineId, kind: 'rent', name: '租金' },
      ...rent,
    }))
  })

/** Whether a machine has left its site: some excavators end their work and stay there. */
const hasLeft = ({ stage, machineIds, leavingIds = machineIds }: Notice, machineId: Key) =>
  ['transport', 'confirm', 'done'].includes(stage) && leavingIds.includes(machineId)

/** The ways of the machines that have come. */
const freightsOf = (order: Order) =>
  leasesOf(order)
    .flatMap(({ machineId, entry, begin, exit, end }) => {
      const way = ({ freight, machineIds }: Notice, name: string, moment: string): Charge => ({
        ...{ order, machineId, kind: 'freight', name },
        ...{ from: moment.slice(0, 10), to: moment.slice(0, 10) },
        amount: shareOf(cents(freight), machineIds.indexOf(machineId), machineIds.length),
      })
      const isGone = exit && end && hasLeft(exit, machineId)
      return [way(entry, '进退场运费', begin), ...(isGone ? [way(exit, '退场运费', end)] : [])]
    })
    .filter(({ amount }) => amount)

/** What was found at the order's machines on the site, once the customer has signed for it. */
const feesOf = (order: Order): Charge[] =>
  inspections.all().flatMap(({ kind, noticeId, machineId, fees, time }) => {
    const notice = kind === 'enter' || kind === 'exit' ? notices.find(noticeId as Key) : undefined
    if (notice?.orderId !== order.id || notice.stage !== 'done') return []
    const day = time.slice(0, 10)
    return fees.map(({ additionType, amount }) => ({
      ...{ order, machineId, kind: 'other' as const, name: memberOf(feeTypes, additionType) ?? '附加费用' },
      ...{ from: day, to: day, amount: cents(amount) },
    }))
  })

const damagesOf = (order: Order) =>
  damages.all().flatMap((damage): Charge[] => {
    const { machineId, amount, billedOn } = damage
    if (!billedOn || orderOfDamage(damage)?.id !== order.id) return []
    const day = billedOn
    return [{ order, machineId, kind: 'other', name: '定损费用', from: day, to: day, amount: cents(amount) }]
  })

/** Each machine of the month bears its share, so that the sums by machine add up too. */
function adjustmentCharges({ month, name, amount }: Adjustment, charges: Charge[]): Charge[] {
  const own = charges.filter((charge) => monthOf(charge) === month)
  const works = [...new Map(own.map((charge) => [workId(charge), charge])).values()]
  return works.map(({ order, machineId, to }, index) => ({
    ...{ order, machineId, kind: 'adjustment', name, from: to, to },
    amount: shareOf(cents(amount), index, works.length),
  }))
}

type Site = { projectId: Key; customerId: Key }

const paidBy = (paid: Fund[]) => paid.reduce((sum, { amount }) => sum + cents(amount), 0)

const paidOnlyFor = ({ id }: Order) => paidBy(funds.all().filter(({ orderId }) => orderId === id))

/** What a customer's machines on a site have cost until now, and what he has paid for them by whatever way. */
export function siteOf({ projectId, customerId }: Site) {
  const isOwn = (row: { projectId?: Key; customerId?: Key }) =>
    row.projectId === projectId && row.customerId === customerId
  const own = orders.all().filter(isOwn)
  const fees = own.flatMap((order) => [
    ...leaseRents(order, today()),
    ...[...freightsOf(order), ...feesOf(order), ...damagesOf(order)],
  ])
  const adjusted = adjustments.all().filter(isOwn)
  const charges = [...fees, ...adjusted.flatMap((adjustment) => adjustmentCharges(adjustment, fees))]
  /** Without naming an order. */
  const unnamed = paidBy(funds.all().filter(isOwn))
  const paid = own.reduce((sum, order) => sum + paidOnlyFor(order), unnamed)
  return { orders: own, charges, adjusted, unnamed, paid, open: Math.max(sumOf(charges) - paid, 0) }
}

/**
 * Where an order stands: what it has cost until now, what was paid for it, and what is owed. Money for its site serves
 * the orders that have begun there, one after the other.
 */
export function standingOf(order: Order) {
  const site = siteOf(order)
  let stock = site.unnamed
  const rows = [...new Set([...site.orders, order])].map((one) => {
    const cost = sumOf(site.charges.filter((charge) => charge.order === one))
    const ahead = one.status === 'END' ? 0 : prepaymentOf(one)
    const own = paidOnlyFor(one)
    const isSigned = one.status === 'COMPLETED_SIGN' || one.status === 'END'
    const part = isSigned ? Math.min(stock, Math.max(cost - own, ahead - own, 0)) : 0
    stock -= part
    return { one, cost, ahead, paid: own + part }
  })
  const { cost, ahead, paid } = rows.find(({ one }) => one === order)!
  const isPrepaid = prepaymentOf(order) > 0 && !cameToNothing(order)
  // Where the site owes nothing, its orders have cost nothing that is still to be paid.
  const owed = Math.max(Math.min(cost - paid, site.open), ahead - paid, 0)
  return { cost, paid, owed: isPrepaid ? owed : 0 }
}

/** What is to be paid of a prepaid order now: ahead until that is used up, then what it has cost. */
export const owedFor = (order: Order) => standingOf(order).owed

const launchedFreight = ({ id }: Order) =>
  notices
    .all()
    .filter(({ orderId, stage }) => orderId === id && stage !== 'cancelled')
    .reduce((sum, { freight }) => sum + cents(freight), 0)

/** The part of the agreed freight that no launch has charged yet. */
export const freightLeft = (order: Order) => Math.max(freightOf(order) - launchedFreight(order), 0)

/** What the order's machines will cost that are still to come, and their way. */
function plannedCost(order: Order, until: string) {
  const came = leasesOf(order).map(({ machineId }) => lineOf(order, machineId))
  const rents = order.lines.map((line) => {
    const stay = { begin: order.entryDate, end: plannedEnd(order, line) }
    const left = Math.max(line.num - came.filter((one) => one === line).length, 0)
    return left * sumOf(rentsOf(stay, line, until))
  })
  const isOpen = order.lines.some((line) => stillToCome(order, line))
  const freight = launchedFreight(order) - sumOf(freightsOf(order)) + (isOpen ? freightLeft(order) : 0)
  return rents.reduce((sum, rent) => sum + rent, freight)
}

const lastDay = ({ endDate }: Order) => (endDate < today() ? today() : endDate.slice(0, 10))

/** What an order costs altogether, or until a day before its end. */
export function estimateOf(order: Order, day = lastDay(order)) {
  const until = day < lastDay(order) ? day.slice(0, 10) : lastDay(order)
  const others = siteOf(order).charges.filter((charge) => charge.order === order && !charge.rent)
  const known = sumOf([...leaseRents(order, until), ...others])
  return order.status === 'END' ? known : known + plannedCost(order, until)
}

/** Since when its machines have been rented. */
export const firstDayOf = (order: Order) =>
  leasesOf(order)
    .map(({ begin }) => begin.slice(0, 10))
    .sort()[0]

/** The last day that is paid already, if there is any. */
export function paidUntil(order: Order) {
  const { paid } = standingOf(order)
  const end = order.endDate.slice(0, 10)
  let day = firstDayOf(order) ?? order.entryDate.slice(0, 10)
  let until: string | undefined
  while (day <= end && estimateOf(order, day) <= paid) {
    until = day
    day = dayjs(day).add(1, 'day').format(DAY)
  }
  return until
}

/** What the staff have to collect of a prepaid order, once its machines are there, due or gone. */
export function collectionOf(order: Order) {
  const { cost, owed } = standingOf(order)
  const isRunning = order.status === 'COMPLETED_SIGN' && (cost > 0 || order.entryDate.slice(0, 10) <= today())
  return owed && (isRunning || order.status === 'END') ? { owed, isRunning } : undefined
}

/** A customer may pay ahead as much as he likes of what his order will cost. */
export function allowPayment(order: Order) {
  if (cameToNothing(order)) throw new Refusal(400, '该订单已取消或已释放资金，不能收款')
  if (prepaymentOf(order) && standingOf(order).paid >= estimateOf(order))
    throw new Refusal(400, '该订单已付清，请勿重复收款')
}
