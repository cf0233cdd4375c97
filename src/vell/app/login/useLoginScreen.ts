import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { onBackPress } from '@/phone/backButton'
import { useEvent } from '@/kit/hooks/useEvent'
import { afterPaint } from '@/services/afterPaint'
import { Apis } from '@/services/apis'
import { deployment } from '@/services/deployment'
import { API_CHANNEL } from '@/services/environments'
import { omega } from '@/services/omega'
import { showFailure, Toast } from '@/services/overlays'
import { PHONE_LENGTH } from '@/services/phoneNumber'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { storage } from '@/services/storage'
import { store, useStore } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { secondsLeft } from './sendingWindow'

export type LoginParams = {
  step: 'phone' | 'code'
  mobile: string
  passRiskCheck: boolean
  /** No code was sent for this step: the last one's minute is still running. */
  isResumed?: boolean
}
export type LoginProps = ScreenProps<'/login'>

/** Each step is a screen of its own, so that nothing of the last one stays. */
export const openStep = (navigation: ScreenNavigation, params: LoginParams) =>
  navigation.replace('/login', { ...params, routeOptions: { animation: 'fade' } })

/** False when the user has yet to agree; he is asked then. */
export function hasConsent(navigation: ScreenNavigation) {
  if (!store.state.hasReadAndAuthorize) navigation.navigate('/modal/privacy-dialog')
  return store.state.hasReadAndAuthorize
}

export const smsData = (mobile: string) => ({ mobile, smsType: 'USER_SMS_LOGIN', webType: API_CHANNEL })

async function isBeingDeleted(mobile: string) {
  if (mobile !== deployment.ACCOUNT_DELETION_PHONE) return false
  return Boolean(await storage.getItem('accountDeletion').catch(() => false))
}

/** What both steps do: ask for the consent, keep the back key quiet, send a code to the number. */
export function useLoginScreen({ navigation, route }: LoginProps, mobile: string, shownKey: string) {
  const { hasReadAndAuthorize } = useStore().state
  const isSending = useRef(false)
  const passRiskCheck = route.params?.passRiskCheck ?? false

  useFocusEffect(useCallback(() => void afterPaint(() => omega.onEvent(shownKey)), [shownKey]))
  useEffect(() => onBackPress(() => true), [])
  useEffect(() => {
    if (hasReadAndAuthorize) return
    const timer = afterPaint(() => navigation.navigate('/modal/privacy-dialog'))
    return () => clearTimeout(timer)
  }, [hasReadAndAuthorize, navigation])

  const deliver = async () => {
    if (await isBeingDeleted(mobile)) return Toast.show('账号注销中，请稍后再试')
    if (await secondsLeft(mobile)) {
      return openStep(navigation, { step: 'code', passRiskCheck, mobile, isResumed: true })
    }
    const isSent = await underLoading(() => Apis.user.sendCaptchaCode(smsData(mobile)))
    openStep(navigation, { step: 'code', passRiskCheck: isSent === true, mobile })
  }
  const send = async () => {
    if (isSending.current || !hasConsent(navigation)) return
    isSending.current = true
    await deliver()
      .catch(showFailure)
      .finally(() => void (isSending.current = false))
  }

  useEvent('trigger:hasReadAndAuthorize', () => {
    if (mobile.length === PHONE_LENGTH && store.state.hasReadAndAuthorize) void send()
  })
  return { send }
}
