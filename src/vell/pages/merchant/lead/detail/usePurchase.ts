import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { leadDetails } from '@/components/business/shop/leadDetails'
import { useEvent } from '@/kit/hooks/useEvent'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { useLater } from '@/kit/hooks/useLater'
import type { LeadDetailRecord } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { isSameId } from '@/services/isSameId'
import { Toast } from '@/services/overlays'
import { timeLockStore } from '@/services/stores/timeLockStore'
import type { LeadPurchaseModalHandle } from '../../purchase/LeadPurchaseModal'

/** `autoPay` opens the purchase once the lead is there; links bring it as a text. */
type Params = { autoPay?: boolean | string } | undefined

/** Opens the purchase of a lead, also by itself, and tells how it ended. */
export function usePurchase(lead: LeadDetailRecord | null | undefined, params: Params) {
  const later = useLater()
  const sheet = useRef<LeadPurchaseModalHandle>(null)
  const isFocused = useIsFocused()
  /** The last payment, with the lead's record as it was then. */
  const [paid, setPaid] = useState<{ lead?: LeadDetailRecord | null; isSure: boolean }>()

  const isWanted = useRef(false)
  useEffect(() => {
    isWanted.current = String(params?.autoPay) === 'true'
  }, [params])
  // The merchant has put money into his account on a web page: the purchase opens again.
  useEvent('H5_ACCOUNT_CHANGE', () => void (isWanted.current = true))

  const openIfWanted = useEffectEvent(() => {
    if (!lead || !isWanted.current || !isFocused) return
    isWanted.current = false
    const { needPayment, disabledInfo } = leadDetails(lead, false)
    // Leads shown as free open the sheet too: they may have got a price meanwhile.
    if (needPayment && !disabledInfo) later(0, () => sheet.current?.show())
    // The lead can't be bought any more, but the list from which the user came still offers it.
    else eventEmitter.emit('update:lead-record')
  })
  useEffect(() => openIfWanted(), [lead])

  const end = (text: string, { isTold = false, isNews = true, isSure = false } = {}) => {
    sheet.current?.hide()
    if (isNews) {
      timeLockStore.markAllStale()
      setPaid({ lead, isSure })
    }
    // Not bound to this screen: lists and merchant are told even when he has left it at once.
    setTimeout(() => {
      if (isNews) eventEmitter.emit('update:lead-record')
      if (!isTold) Toast.show(text)
    }, 300)
  }
  return {
    sheet,
    /** The lead counts as bought, though its record does not know of the payment yet: not if that says otherwise. */
    isBought:
      paid?.isSure === true &&
      isSameId(paid.lead?.leadId, lead?.leadId) &&
      !(lead && leadDetails(lead, false).disabledInfo),
    /** A payment has ended, and the lead has not been loaded since: nobody should pay again by the old record. */
    isEnding: paid !== undefined && paid.lead === lead,
    outcomes: {
      onSuccess: (isTold?: boolean) => end('购买成功', { isTold, isSure: !isTold }),
      onFail: (isTold?: boolean) => end('支付失败', { isTold }),
      onCancel: () => end('支付取消', { isNews: false }),
    },
  }
}
