import dayjs from 'dayjs'
import type { Caller } from '../../caller'
import { Refusal } from '../../refusal'
import { customers, type Customer } from '../../records/customers'
import { isSigned, orders, type Order } from '../../records/orders'
import { projects, type Project } from '../../records/projects'
import { DAY, today } from '../../time'
import { monthOf, owedFor, ledgerOf, sumOf, type Charge } from './reckoning'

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
  /** What should have been paid by now. */
  late: number
}

const daysToPay = 7

/** A month's bill, for which so much is left of what was paid. */
function billOfMonth(id: string, month: string, charges: Charge[], stock: number): Bill {
  const days = charges.flatMap(({ from, to }) => [from, to]).sort()
  const [from = '', to = ''] = [days[0], days.at(-1)]
  const total = sumOf(charges)
  const paid = Math.min(stock, total)
  // What comes later, such as a damage, puts off no rent. Whatever was taken off the bill is no rent to pay.
  const isRentOpen = paid < sumOf(charges.filter(({ kind, amount }) => kind === 'rent' || amount < 0))
  const rents = charges.filter(({ kind }) => kind === 'rent').map((rent) => rent.to)
  const last = isRentOpen ? rents.sort().at(-1) : to
  const end = last === today() ? dayjs(last).endOf('month') : dayjs(last)
  const due = end.add(daysToPay, 'day').format(DAY)
  // What comes later than the due day has as many days of its own. What the staff change by hand belongs to the whole month.
  const isDue = ({ kind, to: day }: Charge) =>
    day <= due || kind === 'adjustment' || dayjs(today()).diff(day, 'day') > daysToPay
  return {
    ...{ id, month, from, to, charges, total, paid, due },
    late: due < today() ? sumOf(charges.filter(isDue)) - paid : 0,
    isEstimate: month === today().slice(0, 7),
  }
}

/** Where a site stands towards a customer: its bills by month, and what he has paid, which serves the oldest first. */
export function receivableOf(project: Project, customer: Customer) {
  const site = ledgerOf({ projectId: project.id, customerId: customer.id })
  let stock = site.paid
  const bills = [...new Set(site.charges.map(monthOf))].sort().map((month): Bill => {
    const id = `${project.id}-${customer.id}-${month.replace('-', '')}`
    const bill = billOfMonth(
      id,
      month,
      site.charges.filter((charge) => monthOf(charge) === month),
      stock,
    )
    stock -= bill.paid
    return bill
  })
  return { ...site, project, customer, bills, total: sumOf(site.charges), paid: site.paid - stock, stock }
}

export type Receivable = ReturnType<typeof receivableOf>

const isOwedAhead = (order: Order) => isSigned(order) && owedFor(order) > 0

/** The caller's sites that have cost their customers something, or are paid ahead. */
export function receivablesOf(caller: Caller, rented = caller.list(orders)) {
  const pairs = new Map(rented.map((order) => [`${order.projectId}-${order.customerId}`, order]))
  return [...pairs.values()]
    .map(({ projectId, customerId }) => receivableOf(projects.get(projectId), customers.get(customerId)))
    .filter(({ total, stock, orders: own }) => total > 0 || stock > 0 || own.some(isOwedAhead))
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
