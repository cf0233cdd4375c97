import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { orders, type Order, type OrderStatus } from '../../records/orders'
import { isAllSent } from '../notices/launches'
import { hasEntered } from './orderSteps'
import { owedFor } from '../money/reckoning'

/** The caller's order whose contract a field names. */
export function contractOf<Name extends string>(call: Call<Name>, name: Name) {
  const id = call.need(name)
  const order = call.list(orders).find(({ contractId }) => contractId === id)
  if (!order) throw new Refusal(404, '合同不存在')
  return order
}

/** What may be done with an excavator merchant's order; the first one is the next step. */
const buttons: Partial<Record<OrderStatus, string[]>> = {
  WAIT_START_SIGN: ['BUTTON_LAUNCH_SIGN', 'BUTTON_CONTRACT_EDIT', 'BUTTON_ORDER_CANCEL'],
  WAIT_SIGN: ['BUTTON_ORDER_LOOK_ATTACHMENT', 'BUTTON_ORDER_CANCEL'],
  APPROVE_IN: ['BUTTON_ORDER_APPROVE_PROGRESS'],
  APPROVE_NO_PASS: [
    'BUTTON_LAUNCH_SIGN',
    'BUTTON_CONTRACT_EDIT',
    'BUTTON_ORDER_APPROVE_RESULT',
    'BUTTON_ORDER_CANCEL',
  ],
  COMPLETED_SIGN: ['BUTTON_ORDER_ENTER', 'BUTTON_ORDER_EXIT', 'BUTTON_ORDER_LOOK_ATTACHMENT'],
  END: ['BUTTON_ORDER_LOOK_ATTACHMENT'],
}

/** Machines may come as long as some are left to come, and what is due before was paid. */
const canEnter = (order: Order) => !isAllSent(order) && !owedFor(order)

export const contractButtons = (order: Order) => [
  ...(buttons[order.status] ?? []).filter((code) => code !== 'BUTTON_ORDER_ENTER' || canEnter(order)),
  ...(order.status === 'COMPLETED_SIGN' && !hasEntered(order) ? ['BUTTON_ORDER_CANCEL'] : []),
]

/** Refuses what the contract's state does not allow. */
export function allowForContract(order: Order, button: string, refusal: string) {
  if (!contractButtons(order).includes(button)) throw new Refusal(400, refusal)
}
