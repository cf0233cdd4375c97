import type { BusinessStatus } from '@/services/apis/types'

type Action = 'save' | 'submit' | 'createOrder' | 'complete'

type Button = { action: Action; text: string; type?: 'tertiary'; waits?: boolean }

const open: Button[] = [
  { action: 'save', text: '保存意向', type: 'tertiary' },
  { action: 'submit', text: '提交审批' },
]

/** What can be done with an intention in its state; a new one has none yet. */
export function buttonsFor(status: BusinessStatus | null | undefined, readOnly = false): Button[] {
  if (readOnly) {
    const isOpen = status === 'APPROVAL_FAILED' || status === 'INCOMPLETE'
    return isOpen ? [{ action: 'complete', text: '完善意向' }] : []
  }
  if (status === 'WAIT_APPROVAL') return []
  return status === 'APPROVED' ? [{ action: 'createOrder', text: '创建订单', waits: true }] : open
}
