/*
 * Two cards about a lead's refund: one for an application that waits or was refused, the other for
 * money already returned. Both lead to the same refund page through openRefund, which needs the
 * refund's id.
 */
import { Card } from '@/kit/Card'
import { Row } from '@/kit/Row'
import { Text } from '@/kit/Text'
import type { HeldId, LeadOrderInfo } from '@/services/apis/types'
import { push } from '@/services/context'
import { Farm } from '@/services/farm'

/**
 * Any status without an entry here hides the card.
 */
const states: Partial<Record<number, { text: string; tint: string }>> = {
  0: { text: '等待平台处理', tint: 'text-primary' },
  20: { text: '申请未通过', tint: 'text-danger' },
}

const openRefund = (id: HeldId) => {
  // Does nothing without an id, so callers may pass a missing one.
  if (id) void push('/single-webview', { uri: `/v2/pages/merchant/refund-detail?id=${id}` })
}

/** An application that waits or was refused. */
export function RefundState({ orderInfoRefund: refund }: LeadOrderInfo) {
  // The fallback is -1 because 0 is a real status: falling back to 0 would show every lead without
  // a refund as waiting.
  const state = states[refund?.refundStatus ?? -1]
  if (!state) return null
  const open = () => {
    // The press is reported even if there turns out to be no id to open.
    Farm.plant({ key: 'vell_app_lead_detail_refund_ck', method: 'click' })
    openRefund(refund?.orderRefundId)
  }
  return (
    <Card type="rows">
      <Row label="申请退款" onPress={open}>
        <Text style={state.tint}>{state.text}</Text>
      </Row>
    </Card>
  )
}

/** The money is back. */
export const RefundedLine = ({ orderInfoRefund: refund }: LeadOrderInfo) => (
  <Card type="rows">
    <Row
      label="线索已退款"
      effectless
      onPress={refund?.orderRefundId ? () => openRefund(refund.orderRefundId) : undefined}
    />
  </Card>
)
