import { useRef } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { LeadDetailRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { Farm } from '@/services/farm'
import { sleep } from '@/services/sleep'
import { useStore } from '@/services/store'
import type { LeadRefundTipsHandle } from './LeadRefundTips'

/** Asks for the price of a lead back: on the platform's page, or in a sheet that says why not. */
export function useRefund(lead?: LeadDetailRecord | null) {
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const isStillFocused = useIsStillFocused()
  const tips = useRef<LeadRefundTipsHandle>(null)

  const check = async () => {
    const reply = await Apis.merchant.lead.refundPreCheck({
      storeId,
      merchantId,
      orderId: lead?.orderInfo?.orderId,
    })
    if (!reply?.refundEnable) await sleep(800)
    return reply
  }
  const { submit } = useSubmit(check, {
    onDone(reply) {
      if (!isStillFocused()) return
      if (!reply?.refundEnable) tips.current?.show(reply)
      else void push('/single-webview', { uri: `/v2/pages/merchant/refund?id=${lead?.leadId}` })
    },
  })
  const apply = () => {
    Farm.plant({ key: 'vell_app_lead_detail_refund_ck', method: 'click' })
    void submit()
  }
  const offerRefund = () => void Modal.actionSheet({ actions: [{ text: '申请退款', onPress: apply }] })
  return { tips, offerRefund }
}
