import type { RefObject } from 'react'
import type { LeadScene } from '@/components/business/shop/scenes'
import { useZEL } from '@/components/business/shop/useZEL'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { View } from '@/kit/View'
import type { MarketLead } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { Toast } from '@/services/overlays'
import { PhoneCallButton } from '../call/PhoneCallButton'
import type { PhoneCallButtonProps } from '../call/PhoneCallButton'
import { LeadPrice } from './LeadPrice'

type Given = 'leadsInfoId' | 'onPress' | 'onPressDisabled' | 'disabled' | 'IconLeft' | 'callType'

type Props = Omit<PhoneCallButtonProps, Given> & {
  data?: MarketLead | null
  scene: LeadScene
  /** Sells the lead where it stands. Without it the lead's own screen does. */
  purchaseModalRef?: RefObject<{ show(): void } | null>
  /** One of the merchant's own leads. */
  leadRecord?: boolean
}

/** Free leads that were taken here: a list in sight keeps its older record of them for a while. */
const taken = new WeakSet<MarketLead>()

/** The one thing that can be done about a lead: buy it, or call its customer. */
export function LeadMainButton({
  data,
  scene,
  purchaseModalRef,
  leadRecord = false,
  canChangePhone = false,
  type = 'primary',
  children,
  ...button
}: Props) {
  const lead = data ?? {}
  const { leadId, merchantLeadRelationId, leadsPurchaseStatus } = lead
  const { extractLeadDetails, handlePurchase, report } = useZEL(leadId, scene, leadRecord)
  const { needPayment, isFree, prices, disabledInfo } = extractLeadDetails(lead)
  const isStillFocused = useIsStillFocused()
  const isPriceShown = needPayment && Number(prices.standardPrice) > 0

  const takeFree = async () => {
    if (taken.has(lead)) return true
    if (!(await handlePurchase(leadId, merchantLeadRelationId))) return false
    taken.add(lead)
    eventEmitter.emit('update:lead-record')
    return true
  }
  const press = async () => {
    if (needPayment && !(isFree && (await takeFree()))) {
      // The merchant may have left the screen while the new price was loading.
      if (!isStillFocused()) return true
      if (purchaseModalRef?.current) purchaseModalRef.current.show()
      else void navigate('/merchant/lead/detail', { id: leadId, from: scene.key, autoPay: true })
      report().payClick(false, lead)
      return true
    }
    report().callClick(false, lead)
  }
  const sayWhyNot = () => {
    const { tips, desc } = disabledInfo ?? {}
    const why = { tips, desc, leadsPurchaseStatus, needPayment, isFree }
    if (needPayment) report().payClick(true, why)
    else report().callClick(true, why)
    Toast.show(tips)
  }

  const callButton = (
    <PhoneCallButton
      {...button}
      type={type}
      leadsInfoId={leadId}
      canChangePhone={canChangePhone && !needPayment}
      disabled={Boolean(disabledInfo)}
      IconLeft={!isPriceShown && (leadRecord || !disabledInfo) ? IconPhoneFilled : undefined}
      onPress={press}
      onPressDisabled={sayWhyNot}
    >
      {children ?? ((!isPriceShown && disabledInfo?.desc) || '立即联系')}
    </PhoneCallButton>
  )
  if (!isPriceShown) return callButton
  return (
    <View style="row items-center justify-end gap-12">
      <LeadPrice {...prices} />
      {callButton}
    </View>
  )
}
