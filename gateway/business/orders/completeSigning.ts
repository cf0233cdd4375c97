import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { merchantSubjects } from '../../records/merchantSubjects'
import { opportunities } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { transfers } from '../../records/transfers'
import { partOf } from '../../store'
import { now, today } from '../../time'
import { freeMoney } from '../money/freeMoney'
import { frameworkOf, lesseeOf } from './orderParties'
import { owedFor, sumOf } from '../money/reckoning'

/** Nobody has signed yet, or not as the manager wants it. */
export const isUnsigned = ({ status }: Order) =>
  status === 'WAIT_START_SIGN' || status === 'WAIT_SIGN' || status === 'APPROVE_NO_PASS'

/** A person has signed, and the machines may come; his company has still to take the order over. */
export const awaitsCompany = ({ status, staged, uploaded }: Order) =>
  status === 'COMPLETED_SIGN' && staged?.status === 1 && !uploaded

/**
 * Nobody collects from who rents excavators: he transfers by himself what he has promised to pay ahead, unless the merchant
 * still holds as much of his money.
 */
function payAhead(order: Order) {
  const { id, merchantId, customerId } = order
  const held = sumOf(freeMoney(merchantId, customerId))
  const owed = owedFor(order) - held
  const [subject] = partOf(merchantSubjects, merchantId)
  if (owed <= 0 || !subject) return
  const { name } = lesseeOf(order)
  transfers.add({
    merchantId,
    subjectId: subject.id,
    amount: owed / 100,
    payer: name,
    accountNo: '6217002870001234567',
    postscript: `DD${id}预付款`,
    time: now(),
    lessees: [name],
  })
}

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
  if (order.merchantId === EXCAVATOR_MERCHANT) payAhead(order)
}
