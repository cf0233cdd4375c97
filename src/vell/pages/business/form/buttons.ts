import type { BusinessConfig, BusinessRecord } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

/** Approved, or about to be: nothing can be changed any more. */
export const isLocked = ({ status }: BusinessRecord) => status === 'APPROVED' || status === 'WAIT_APPROVAL'

type Button = { action: 'save' | 'submit' | 'createOrder'; text: string; type?: 'tertiary' }

/** What can be done with an opportunity in its state; a store may want each one approved first. */
export function buttonsFor(
  { status }: BusinessRecord,
  { approveFlag }: BusinessConfig,
  isCopy = false,
): Button[] {
  const isOpen = status === 'INCOMPLETE' || status === 'APPROVAL_FAILED'
  const next: Button =
    numberOf(approveFlag) === 1 && (isOpen || isCopy)
      ? { action: 'submit', text: '提交审批' }
      : { action: 'createOrder', text: '创建订单' }
  return isOpen ? [{ action: 'save', text: '保存商机', type: 'tertiary' }, next] : [next]
}
