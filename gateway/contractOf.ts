import type { Call } from './endpoints'
import { Refusal } from './refusal'
import { orders } from './seed/orders'

/** The caller's order whose contract a field names. */
export function contractOf(call: Call, name = 'contractId') {
  const id = call.need(name)
  const order = call.list(orders).find(({ contractId }) => contractId === id)
  if (!order) throw new Refusal(404, '合同不存在')
  return order
}
