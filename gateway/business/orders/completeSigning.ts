import { opportunities } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { today } from '../../time'
import { transferOwed } from '../money/transferOwed'
import { frameworkOf } from './orderParties'

/** Nobody has signed yet, or not as the manager wants it. */
export const isUnsigned = ({ status }: Order) =>
  status === 'WAIT_START_SIGN' || status === 'WAIT_SIGN' || status === 'APPROVE_NO_PASS'

/** A person has signed, and the machines may come; his company has still to take the order over. */
export const awaitsCompany = ({ status, staged, uploaded }: Order) =>
  status === 'COMPLETED_SIGN' && staged?.status === 1 && !uploaded

/** Somebody has signed for the customer: online, or on the papers that the manager has approved. */
export function completeSigning(order: Order, papers = order.uploaded) {
  const { staged, status } = order
  const paper = { date: today() }
  orders.update(order, {
    // A company may take an order over whose machines have left already.
    status: status === 'END' ? status : 'COMPLETED_SIGN',
    signed: { contract: frameworkOf(order) ?? paper, order: paper, ...papers },
    uploaded: undefined,
    staged: staged && {
      ...staged,
      ...(staged.status === 0 ? { status: 1, personalSignDate: today() } : { status: 2 }),
    },
  })
  opportunities.update(opportunities.get(order.opportunityId), { status: 'SIGNED' })
  transferOwed(order)
}
