import { opportunities } from '../seed/opportunities'
import { orders, type Order } from '../seed/orders'
import { today } from '../time'

/** Both have signed: the machines may come. */
export function completeSigning(order: Order, papers = order.uploaded) {
  const paper = { date: today() }
  orders.update(order, {
    status: 'COMPLETED_SIGN',
    signed: { order: paper, contract: paper, ...order.signed, ...papers },
    uploaded: undefined,
  })
  opportunities.update(opportunities.get(order.opportunityId), { status: 'SIGNED' })
}

/** The customer signs in his own program: at once, or first himself and then for his company. */
export function signOnline(order: Order) {
  const { staged, status } = order
  if (staged && staged.status < 2) {
    const isFirst = staged.status === 0
    orders.update(order, {
      staged: isFirst ? { ...staged, status: 1, personalSignDate: today() } : { ...staged, status: 2 },
    })
  }
  if (status === 'WAIT_SIGN' || status === 'WAIT_START_SIGN') completeSigning(order)
}
