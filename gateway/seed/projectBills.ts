import dayjs from 'dayjs'
import { Collection, ofMerchant, type Key } from '../store'
import { journeyOf } from './journeys'
import { orders, type Order } from './orders'

/** What a site costs its customer so far, in yuan. */
export type ProjectBill = {
  id: Key
  merchantId: Key
  projectId: Key
  total: number
  paid: number
  overdue: number
  /** The part whose contract has come back signed. */
  signed: number
  /** Money asked for in advance that the sales staff still have to collect. */
  prepayment: number
}

/** The rent of an order from its entry until today, or until its end. */
function rentOf({ entryDate, endDate, lines }: Order) {
  const days = Math.min(dayjs().diff(entryDate, 'day'), dayjs(endDate).diff(entryDate, 'day')) + 1
  return lines.reduce((sum, { num, taxDayPrice }) => sum + num * taxDayPrice * Math.max(days, 0), 0)
}

export const projectBills = new Collection<ProjectBill>(13001, ofMerchant, (random) =>
  orders
    .all()
    .filter((order) => journeyOf(order) && rentOf(order) > 0)
    .map((order) => {
      const total = rentOf(order)
      const paid = random.chance(0.3) ? total : Math.round(total * random.next() * 0.8)
      const open = total - paid
      return {
        merchantId: order.merchantId,
        projectId: order.projectId,
        total,
        paid,
        overdue: random.chance(0.25) ? Math.round(open * random.next()) : 0,
        signed: random.chance(0.6) ? total : Math.round(total / 2),
        prepayment: open > 0 && random.chance(0.2) ? Math.round(open / 3) : 0,
      }
    }),
)
