import { Refusal } from '../../refusal'
import { lastApproval } from '../../records/approvals'
import { customers } from '../../records/customers'
import { funds } from '../../records/funds'
import { notices } from '../../records/notices'
import { opportunities } from '../../records/opportunities'
import type { Order, OrderStatus } from '../../records/orders'
import { awaitsCompany, isUnsigned } from './completeSigning'
import { isAllSent } from '../notices/launches'
import { companyIn } from './orderParties'
import { owedFor } from '../money/reckoning'
import { mayActFor } from './signSubjects'
import { prepaymentOf } from './terms'

/** What may be done with a store's order; the first one is the next step. */
const buttons: Partial<Record<OrderStatus, string[]>> = {
  WAIT_START_SIGN: [
    'BUTTON_ORDER_UPLOAD_SIGN_FILE',
    'BUTTON_ORDER_STAGE_SIGNING_APPLY',
    'BUTTON_ORDER_EDIT',
    'BUTTON_ORDER_CANCEL',
  ],
  WAIT_SIGN: [
    'BUTTON_ORDER_UPLOAD_SIGN_FILE',
    'BUTTON_ORDER_STAGE_SIGNING_APPLY',
    'BUTTON_ORDER_COLLECTION_CODE',
    'BUTTON_ORDER_EDIT',
    'BUTTON_ORDER_CANCEL',
  ],
  APPROVE_IN: ['BUTTON_ORDER_APPROVE_PROGRESS'],
  APPROVE_NO_PASS: [
    'BUTTON_ORDER_UPLOAD_SIGN_FILE',
    'BUTTON_ORDER_STAGE_SIGNING_APPLY',
    'BUTTON_ORDER_APPROVE_RESULT',
    'BUTTON_ORDER_EDIT',
    'BUTTON_ORDER_CANCEL',
  ],
  COMPLETED_SIGN: [
    'BUTTON_ORDER_ENTER',
    'BUTTON_ORDER_EXIT',
    'BUTTON_ORDER_CHANGE_DEVICE',
    'BUTTON_ORDER_LOOK_ATTACHMENT',
  ],
  END: ['BUTTON_ORDER_LOOK_ATTACHMENT'],
}

/** The company has to sign after the person, else the machines leave again. */
function takeoverButtons(order: Order) {
  if (order.staged?.status !== 1 || order.status !== 'COMPLETED_SIGN') return []
  if (order.uploaded) return ['BUTTON_ORDER_APPROVE_PROGRESS']
  return [
    'BUTTON_ORDER_UPLOAD_SIGN_FILE',
    ...(lastApproval('orderId', order) ? ['BUTTON_ORDER_APPROVE_RESULT'] : []),
  ]
}

/** Whether the customer's company has yet to authorise him to sign for it on the site. */
export function needsLetter(order: Order) {
  if (!isUnsigned(order) && !awaitsCompany(order)) return false
  const company = companyIn(opportunities.get(order.opportunityId))
  return Boolean(company && !mayActFor(customers.get(order.customerId), company.id, order.projectId))
}

/** What the order's state allows now; the buttons and the actions both go by it. */
export function orderButtons(order: Order): string[] {
  const { status, staged, isReleased } = order
  const isSigned = status === 'COMPLETED_SIGN'
  const owed = owedFor(order)
  const isPaid = funds.all().some(({ orderId }) => orderId === order.id)
  const hidden = [
    staged && 'BUTTON_ORDER_STAGE_SIGNING_APPLY',
    prepaymentOf(order) && !owed && 'BUTTON_ORDER_COLLECTION_CODE',
    isAllSent(order) && 'BUTTON_ORDER_ENTER',
  ]
  return [
    ...takeoverButtons(order),
    ...(buttons[status] ?? []).filter((code) => !hidden.includes(code)),
    ...(staged?.status === 0 ? ['BUTTON_ORDER_STAGE_SIGNING_CANCEL'] : []),
    ...(isSigned && owed ? ['BUTTON_ORDER_COLLECTION_CODE', 'BUTTON_ORDER_ENTER_FUNDS'] : []),
    ...(isSigned && isPaid && !isReleased ? ['BUTTON_RELEASE_AMOUNT'] : []),
    ...(isSigned && !isPaid && !hasEntered(order) ? ['BUTTON_ORDER_CANCEL'] : []),
    ...(needsLetter(order) ? ['BUTTON_CUSTOMER_DETAIL'] : []),
  ]
}

/** Refuses what the order's state does not allow. */
export function allow(order: Order, button: string, refusal: string) {
  if (!orderButtons(order).includes(button)) throw new Refusal(400, refusal)
}

export const hasEntered = (order: Order) =>
  notices
    .all()
    .some(
      ({ orderId, kind, stage }) => orderId === order.id && kind === 'ENTER_NOTICE' && stage !== 'cancelled',
    )
