/*
 * A bottom sheet that explains why a refund isn't possible yet, using the title, content and scene
 * of the server's check. The owner calls show with that reply, which is kept in state and drawn,
 * and the scene picks the picture. Every way out that the code offers goes through hide, which
 * reports before closing; the link to the full rules closes the sheet first and then navigates.
 */
import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { useLater } from '@/kit/hooks/useLater'
import { Footer } from '@/kit/Footer'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { PowerfulText } from '@/kit/PowerfulText'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RefundCheck } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { staticPages } from '@/services/staticPages'
import { RefundTipPicture } from './RefundTipPicture'

/** The merchant has still to call. */
const callsMissing = ['MERCHANT_NOT_CALLED', 'SECOND_PERIOD_NOT_CALLED_IN_FIRST']

/**
 * Nothing is required of the reply: without one the sheet still opens, with the general label and
 * neither heading nor content.
 */
type Reply = RefundCheck | null | undefined
export type LeadRefundTipsHandle = { show(reply: Reply): void; hide(): void }

/**
 * The reply itself is sent as the params, so each report carries the whole check.
 */
const plant = (point: string, reply: Reply) =>
  Farm.plant({ key: `vell_app_lead_refund_tips_${point}`, method: 'view', params: reply })

/** Says why the price of a lead can't come back yet. */
export function LeadRefundTips({ ref }: { ref?: Ref<LeadRefundTipsHandle> }) {
  const sheet = useRef<ModalHandle>(null)
  const later = useLater()
  const [reply, setReply] = useState<Reply>()

  // Shared by the button, the handle and openRules, so each of them sends this report with the
  // reply now in state.
  const hide = () => {
    plant('confirm_ck', reply)
    sheet.current?.hide()
  }
  // Without a dependency list the handle is made anew after each render. That matters for hide,
  // which reads reply: a handle made once would go on reporting the undefined of the first render.
  useImperativeHandle(ref, () => ({
    show(refusal) {
      // Reports the argument and not the state, which still holds the reply from before at this
      // point.
      plant('sw', refusal)
      setReply(refusal)
      // Opening is put off until after setReply, so that the sheet needn't come up with the
      // previous reply in it.
      later(0, () => sheet.current?.show())
    },
    hide,
  }))
  const openRules = () => {
    hide()
    // Navigation is likewise put off until the sheet has been told to hide.
    later(0, () => {
      void navigate('/single-webview', { nativeTitle: '线索退款规则', uri: staticPages.leadRefundRules })
    })
  }

  // The picture of a telephone needs a scene from callsMissing; a missing scene becomes an empty
  // string, which isn't in that list, and so gives the bill.
  return (
    <ModalBottom
      ref={sheet}
      gestureDisabled
      label={reply?.title ?? '退款说明'}
      childrenStyle="min-height-auto"
    >
      <View style="items-center ph-24 pt-24 pb-16 gap-12">
        <RefundTipPicture wantsCall={callsMissing.includes(reply?.scene ?? '')} />
        <Text role="heading" style="text-18 text-500 text-center">
          {reply?.title}
        </Text>
        <PowerfulText style="text-2 text-center">{reply?.content}</PowerfulText>
        <Button type="flat" hitSlop={12} onPress={openRules}>
          <Text style="text-primary">查看详细退款规则</Text>
          <Chevron style="text-primary ml-4" />
        </Button>
      </View>
      <Footer>
        <Button size="xxl" onPress={hide}>
          我知道了
        </Button>
      </Footer>
    </ModalBottom>
  )
}
