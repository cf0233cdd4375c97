/*
 * Decides by the user's ids in the store what a merchant sees: the web page of his application
 * while an audit id is set, otherwise the native guide. It asks for the merchant count whenever
 * the screen gets the focus, and for the footprint once the merchant is known, and passes both
 * down. The events H5_SETTLE_IN and H5_LOGOUT change the user or the navigation from here.
 */
import { useEffect, useEffectEvent } from 'react'
import { NoConnection } from '@/components/NoConnection'
import { useFocus, useIsFocused } from '@/kit/hooks/useFocus'
import { OVTracking } from '@/phone/nativeTracking'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { lazyPart } from '@/kit/lazyPart'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { userStore } from '@/services/stores/userStore'
import { SettleInGuide } from './SettleInGuide'

const SingleWebView = lazyPart(
  async () => (await import('@/pages/webview/SingleWebView')).default,
  ({ retry }) => (retry ? <NoConnection retry={retry} /> : <Page />),
)

const ignore = () => undefined
/**
 * Zero stands for no id, as a number or as text. The text '0' is truthy, hence the second test.
 */
const isSet = (id?: Id | null) => Boolean(id) && String(id) !== '0'

/** What a merchant sees until he has settled in: the guide, or the application that is under review. */
export default function Guide({ navigation }: ScreenProps) {
  const { userExtra, token } = useStore().state
  const isFocused = useIsFocused()
  const isUnderReview = isSet(userExtra?.settleInAuditId)
  // The review goes first: with both ids set the merchant does not count as known, and no
  // footprint is asked for.
  const isKnown = !isUnderReview && isSet(userExtra?.merchantId)
  const count = useRequest(Apis.merchant.allMerchantCounts, { manual: true })
  const footprint = useRequest(Apis.merchant.footPoint, { manual: true })

  useFocus(() => {
    count.runAsync().catch(ignore)
    Farm.plant({ key: isKnown ? 'vell_app_settle_guide_sw' : 'vell_app_claim_guide_sw', method: 'view' })
  })
  // As an effect event it is no dependency of the effect below, which therefore runs only when the
  // focus or the merchant's being known changes, not after every answer.
  const findFootprint = useEffectEvent(() => void footprint.runAsync().catch(ignore))
  useEffect(() => {
    if (isFocused && isKnown) findFootprint()
  }, [isFocused, isKnown])
  useEvent('H5_SETTLE_IN', (data) => {
    OVTracking.logAction('REGISTER')
    // After a submission the refreshed user may carry an audit id, which switches this screen to
    // the review page. Any other data puts the start screen in place of the whole stack.
    if (data?.submit === true) void userStore.refreshUserInfo()
    else navigation.reset({ routes: [{ name: '/init-screen' }] })
  })
  useEvent('H5_LOGOUT', () => void userStore.logout())

  // The token as key mounts a new web view when the session changes.
  if (isUnderReview) {
    return <SingleWebView key={token} uri="/v2/pages/merchant/apply-record" />
  }
  return (
    <SettleInGuide
      navigation={navigation}
      merchantCount={count.data}
      footprint={isKnown ? footprint.data : null}
    />
  )
}
