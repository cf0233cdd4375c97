import { lastApproval } from '../seed/approvals'
import type { Order } from '../seed/orders'

/** How far the manager is with an order's signed papers, and what he has said of them. */
export function signingProgress(order: Order, name: string) {
  const approval = lastApproval('orderId', order)
  const isOpen = order.status === 'APPROVE_IN'
  return {
    appProgressDesc: `${name}${isOpen ? '审批中' : '审批不通过'}`,
    progress: '店长审批',
    content: approval?.decision?.comment,
    appProgress: isOpen ? 'PROCESSING' : 'REJECT',
    apId: approval?.id,
    processInstanceId: approval?.id,
  }
}
