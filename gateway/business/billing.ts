import dayjs from 'dayjs'
import type { Amount } from '@/services/apis/types'
import { money } from '@/services/money'
import type { Caller } from '../caller'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { adjustments, type Adjustment } from '../seed/adjustments'
import { customers, type Customer } from '../seed/customers'
import { damages } from '../seed/damages'
import { cameToNothing, funds, owedFor, paidFor, prepaymentOf } from '../seed/funds'
import { feeTypes, inspections } from '../seed/inspections'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { notices, type Notice } from '../seed/notices'
import { opportunities } from '../seed/opportunities'
import { orders, type Order } from '../seed/orders'
import { projects, type Project } from '../seed/projects'
import type { Key } from '../store'
import { DAY, today } from '../time'
import { orderOfDamage } from './damageOrders'
import { halfDay, leasesOf, type Lease } from './leases'

/** One sum that a machine costs its customer. All sums here are whole cents, so that they add up on every screen. */
export type Charge = {
  order: Order
  machineId: Key
  kind: 'rent' | 'freight' | 'other' | 'adjustment'
  name: string
  /** Rent covers days of one month, everything else belongs to one day. */
  from: string
  to: string
  amount: number
  /** Of rent: for how many days it is due, and the price of so many. */
  rent?: { days: number; rate: { price: number; days: number } }
}

export const cents = (yuan: Amount | null | undefined) => Number(money.print(money.multiply(yuan, 100), 0))
export const yuan = (sum: number) => money.print(money.multiply(sum, '0.01'))

export const sumOf = (charges: Pick<Charge, 'amount'>[]) =>
  charges.reduce((sum, { amount }) => sum + amount, 0)

/** A machine's work for an order, as bills and their pages name it. */
export const workId = ({ order, machineId }: Charge) => `${order.id}-${machineId}`

/** One of `count` shares that make the whole together, to the cent. */
const shareOf = (whole: number, index: number, count: number) =>
  Math.floor((whole * (index + 1)) / count) - Math.floor((whole * index) / count)

/** Short leases are paid by the day, others by the month of 30 days. */
function rateOf({ lines }: Order, machineId: Key) {
  const { spuId } = models.get(machines.get(machineId).modelId)
  const line = lines.find((row) => row.spuId === spuId) ?? lines[0]
  return line && line.leasingDays < 30 && line.taxDayPrice
    ? { price: cents(line.taxDayPrice), days: 1 }
    : { price: cents(line?.taxMonthPrice), days: 30 }
}

/** What a machine's way costs: said when it was launched, else half of what was agreed for there and back. */
function freightOf({ opportunityId, lines }: Order, notice: Notice, machineId: Key, index: number) {
  const { freight, machineIds } = notice
  if (freight !== undefined) return shareOf(cents(freight), machineIds.indexOf(machineId), machineIds.length)
  const agreed = cents(money.multiply(opportunities.get(opportunityId).terms.logisticFee, 0.5))
  const planned = lines.reduce((sum, { num }) => sum + num, 0)
  return index < planned ? shareOf(agreed, index, planned) : 0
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

/** Whether a machine has left its site: some excavators end their work and stay there. */
const hasLeft = ({ stage, machineIds, leavingIds = machineIds }: Notice, machineId: Key) =>
  ['transport', 'confirm', 'done'].includes(stage) && leavingIds.includes(machineId)

/** How much of the day's rent falls on the time after a moment. */
function restOfDay(moment: string) {
  const time = moment.slice(11, 16)
  if (time < halfDay.from) return 1
  return time < halfDay.until ? 0.5 : 0
}

/** For how many days rent is due until today, month by month. */
function rentedMonths({ begin, end = '' }: Lease) {
  const [first, last] = [begin.slice(0, 10), end.slice(0, 10)]
  return monthsOf(first, last && last < today() ? last : today())
    .map(({ from, to }) => {
      const unpaid = (from === first ? 1 - restOfDay(begin) : 0) + (to === last ? restOfDay(end) : 0)
      return { from, to, days: dayjs(to).diff(from, 'day') + 1 - unpaid }
    })
    .filter(({ days }) => days > 0)
}

/** What the order's machines have cost. */
const worksOf = (order: Order): Charge[] =>
  leasesOf(order).flatMap((lease, index) => {
    const { machineId, entry, begin, exit, end } = lease
    const rate = rateOf(order, machineId)
    const rents = rentedMonths(lease).map(({ from, to, days }) => ({
      ...{ order, machineId, kind: 'rent' as const, name: '租金', from, to },
      rent: { days, rate },
      amount: Math.round((days * rate.price) / rate.days),
    }))
    const way = (notice: Notice, name: string, moment: string) => ({
      ...{ order, machineId, kind: 'freight' as const, name },
      ...{ from: moment.slice(0, 10), to: moment.slice(0, 10) },
      amount: freightOf(order, notice, machineId, index),
    })
    const ways = [way(entry, '进场运费', begin)]
    if (exit && end && hasLeft(exit, machineId)) ways.push(way(exit, '退场运费', end))
    return [...rents, ...ways.filter(({ amount }) => amount)]
  })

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

const monthOf = ({ from }: Charge) => from.slice(0, 7)

/** Each machine of the month bears its share, so that the sums by machine add up too. */
function adjustmentCharges({ month, name, amount }: Adjustment, charges: Charge[]): Charge[] {
  const own = charges.filter((charge) => monthOf(charge) === month)
  const works = [...new Map(own.map((charge) => [workId(charge), charge])).values()]
  return works.map(({ order, machineId, to }, index) => ({
    ...{ order, machineId, kind: 'adjustment', name, from: to, to },
    amount: shareOf(cents(amount), index, works.length),
  }))
}

export type Bill = {
  id: string
  /** "2026-11" */
  month: string
  from: string
  to: string
  charges: Charge[]
  total: number
  paid: number
  /** Until its month is over. */
  isEstimate: boolean
  due: string
}

const daysToPay = 7

function billOfMonth(id: string, month: string, charges: Charge[]): Omit<Bill, 'paid'> {
  const days = charges.flatMap(({ from, to }) => [from, to]).sort()
  const [from = '', to = ''] = [days[0], days.at(-1)]
  const isRunning = to === today()
  const end = isRunning ? dayjs(to).endOf('month') : dayjs(to)
  return {
    ...{ id, month, from, to, charges },
    total: sumOf(charges),
    isEstimate: month === today().slice(0, 7),
    due: end.add(daysToPay, 'day').format(DAY),
  }
}

/** What an order has cost until now. */
const chargesFor = (order: Order) => [...worksOf(order), ...feesOf(order), ...damagesOf(order)]

/** Where a site stands towards a customer: its bills by month, and what he has paid, which serves the oldest first. */
export function receivableOf(project: Project, customer: Customer) {
  const isOwn = (row: { projectId?: Key; customerId?: Key }) =>
    row.projectId === project.id && row.customerId === customer.id
  const own = orders.all().filter(isOwn)
  const received = funds
    .all()
    .filter((fund) => isOwn(fund) || own.some(({ id }) => id === fund.orderId))
    .reduce((sum, { amount }) => sum + cents(amount), 0)

  const fees = own.flatMap(chargesFor)
  const adjusted = adjustments.all().filter(isOwn)
  const charges = [...fees, ...adjusted.flatMap((adjustment) => adjustmentCharges(adjustment, fees))]
  let stock = received
  const bills = [...new Set(charges.map(monthOf))].sort().map((month): Bill => {
    const id = `${project.id}-${customer.id}-${month.replace('-', '')}`
    const bill = billOfMonth(
      id,
      month,
      charges.filter((charge) => monthOf(charge) === month),
    )
    const paid = Math.min(stock, bill.total)
    stock -= paid
    return { ...bill, paid }
  })
  const total = sumOf(charges)
  const paid = received - stock
  const reduced = adjusted.reduce((sum, { amount }) => sum + Math.max(-cents(amount), 0), 0)
  return { project, customer, orders: own, bills, total, paid, open: total - paid, stock, reduced }
}

export type Receivable = ReturnType<typeof receivableOf>

/** What is to be paid of a prepaid order: ahead while it runs, then what it has cost, as far as its site owes that. */
export function dueFor(order: Order) {
  if (order.status !== 'END') return owedFor(order)
  if (!prepaymentOf(order) || cameToNothing(order)) return 0
  const cost = money.subtract(yuan(sumOf(chargesFor(order))), paidFor(order))
  const { open } = receivableOf(projects.get(order.projectId), customers.get(order.customerId))
  return Math.max(Math.min(Number(cost), Number(yuan(open))), 0)
}

/** The caller's sites that have cost their customers something. */
export function receivablesOf(caller: Caller) {
  const pairs = new Map(caller.list(orders).map((order) => [`${order.projectId}-${order.customerId}`, order]))
  return [...pairs.values()]
    .map(({ projectId, customerId }) => receivableOf(projects.get(projectId), customers.get(customerId)))
    .filter(({ total }) => total > 0)
}

/** A site and its customer, both as they were sent. */
export function receivableFor(caller: Caller, projectId: string, customerId: string) {
  const project = caller.find(projects, projectId)
  const customer = caller.find(customers, customerId || project?.customerId)
  if (!project || !customer) throw new Refusal(404, '工程不存在')
  return receivableOf(project, customer)
}

export function billFor(caller: Caller, id: string) {
  const [projectId = '', customerId = ''] = id.split('-')
  const receivable = receivableFor(caller, projectId, customerId)
  const bill = receivable.bills.find((row) => row.id === id)
  if (!bill) throw new Refusal(404, '账单不存在')
  return { receivable, bill }
}
