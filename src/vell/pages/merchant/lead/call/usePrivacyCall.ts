import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { isIOS } from '@/phone/platform'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { showFailure } from '@/services/overlays'
import { sleep } from '@/services/sleep'
import { storage } from '@/services/storage'
import { useStore } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { showCallNotice } from './callNotice'

const { getCallPhone, saveCallPhone } = Apis.merchant.setting

const CALLED_KEY = 'phone_call_click'

/** The notice stays longer the first time that this phone calls. */
async function noticeTime() {
  const hasCalled = await storage.getItem(CALLED_KEY).catch(() => undefined)
  storage.setItem(CALLED_KEY, 1)
  return hasCalled ? 2000 : 5000
}

const found = (phone: string | null | undefined) => {
  if (!phone) throw new Error('暂时无法拨打，请稍后再试')
  return phone
}

type Options = {
  leadsInfoId?: HeldId
  /** The customer has called before. */
  isCallback: boolean
  /** The number to call from shows before the call and may be another one. */
  canChangePhone: boolean
}

/** Calls a lead's customer by a number that the platform lends for it, so that nobody sees the customer's own. */
export function usePrivacyCall({ leadsInfoId, isCallback, canChangePhone }: Options) {
  const { storeId } = useStore().state.userExtra ?? {}
  const isStillFocused = useIsStillFocused()
  const [callerPhone, setCallerPhone] = useState('')
  const choices = useRef(0)

  const keepCaller = (phone: string) => {
    choices.current++
    setCallerPhone(phone)
  }
  const loadCaller = async () => {
    const chosen = choices.current
    const phone = (await getCallPhone({ storeId }))?.phone ?? ''
    // A number that the user has chosen meanwhile stays.
    if (chosen === choices.current) setCallerPhone(phone)
    return phone
  }
  const loadAhead = useEffectEvent(() => {
    choices.current++ // drops answers for the store before
    loadCaller().catch(() => undefined)
  })
  useEffect(() => {
    if (canChangePhone) loadAhead()
  }, [canChangePhone, storeId])

  const call = async (phoneOfThisCall = '') => {
    const time = await noticeTime()
    const known = canChangePhone ? phoneOfThisCall || callerPhone : ''
    const merchantPhone = found(known || (await loadCaller()))
    if (!isStillFocused()) return
    const lend = async () => {
      const reply = await Apis.merchant.lead.getCustomerPhone({ storeId, leadsInfoId, merchantPhone })
      return found(reply?.virtuallyPhone)
    }
    if (isIOS) {
      const number = await underLoading(lend)
      if (!isStillFocused()) return
      setTimeout(showCallNotice(merchantPhone, isCallback), time)
      return devices.tel(number)
    }
    const hideNotice = showCallNotice(merchantPhone, isCallback)
    const [number] = await Promise.all([lend(), sleep(time)]).finally(hideNotice)
    if (isStillFocused()) devices.tel(number)
  }

  const saveCaller = (phone: string) => {
    keepCaller(phone)
    saveCallPhone({ phone }).catch(showFailure)
  }

  return { callerPhone, call, loadCaller, saveCaller }
}
