import { useRef } from 'react'
import { leadDetails } from '@/components/business/shop/leadDetails'
import { useEvent } from '@/kit/hooks/useEvent'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { useLater } from '@/kit/hooks/useLater'
import { useRequest } from '@/kit/hooks/useRequest'
import { useReturn } from '@/kit/hooks/useReturn'
import { Apis } from '@/services/apis'
import type { HeldId, LeadDetailRecord } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { eventEmitter } from '@/services/events'
import { isSameId } from '@/services/isSameId'
import { timeLockStore } from '@/services/stores/timeLockStore'

/** The parts of a lead that lists show too. */
const followUpOf = ({ orderInfo, callDetailList }: LeadDetailRecord) => contentOf([orderInfo, callDetailList])

/**
 * The lead, loaded anew whenever the screen comes into sight. Calls and refunds happen elsewhere, in the dialler and on
 * the platform's pages: the lists hear of them from here.
 */
export function useLeadDetail(id: HeldId) {
  const later = useLater()
  const last = useRef<LeadDetailRecord>(undefined)
  const isTold = useRef(false)

  const load = async (query: { leadsId: HeldId; methodVersion: string }) => {
    const isKnown = isTold.current
    isTold.current = false
    const lead = await Apis.merchant.lead.detail(query)
    const before = last.current
    last.current = lead ?? undefined
    if (lead && before && !isKnown && isSameId(before.leadId, lead.leadId)) {
      if (followUpOf(before) !== followUpOf(lead)) {
        isTold.current = true
        eventEmitter.emit('update:lead-record')
        isTold.current = false
      }
    }
    return lead
  }
  const request = useRequest(load, {
    query: { leadsId: id, methodVersion: '2' },
    refreshOnWindowFocus: true,
  })
  useEvent('update:lead-record', () => {
    if (isTold.current) return
    later(300, () => {
      isTold.current = true
      void request.renew()
    })
  })

  const isFocused = useIsFocused()
  // The screen keeps the focus during a call, so the lead is loaded on the return to the app. Before it is paid for, a
  // return comes from WeChat, and the cashier deals with it.
  useReturn(() => {
    const isBought = last.current && !leadDetails(last.current, false).needPayment
    // After more than five minutes the request loads anew by itself.
    if (isFocused && isBought && !timeLockStore.isLockRelease(request.askedAt)) void request.refresh()
  })
  return request
}
