import { useEffect, useEffectEvent, useRef } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus, useIsStillFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { onAppState } from '@/phone/appState'
import { Apis } from '@/services/apis'
import { instant } from '@/services/instant'
import { store } from '@/services/store'
import { merchantStore, type MerchantPart } from '@/services/stores/merchantStore'
import { messageStore } from '@/services/stores/messageStore'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { userStore } from '@/services/stores/userStore'
import { plant } from '../cards/plant'
import { areMessagesFresh, noteMessages } from '../messageTime'

/** The scenes of cards by the server's numbers. */
export const SCENES = { home: 2, service: 4, me: 5 } as const

/** Loads the merchant's figures anew; if that fails, the old ones stay. */
export const refreshFigures = (part?: MerchantPart) => merchantStore.refresh(part).catch(() => undefined)

async function countMessages() {
  if (!store.state.token || (await areMessagesFresh().catch(() => false))) return
  void messageStore.getMessageUnreadCount()
  noteMessages()
}

/** The cards of the storefront's home. They come anew after five minutes, and when a lead was bought meanwhile. */
export function useStorefrontCards() {
  const { data, phase, runAsync } = useRequest(Apis.merchant.homeCardsV2, {
    query: { type: SCENES.home },
    manual: true,
  })
  /** Until the first load, and again when a lead was bought out of sight. */
  const isDue = useRef(true)
  const askedAt = useRef(0)
  const isStillFocused = useIsStillFocused()

  const load = async () => {
    isDue.current = false
    const now = instant()
    askedAt.current = askedAt.current || now // without a time, a first load that fails would never count as stale
    void userStore.refreshUserInfo()
    void refreshFigures()
    void messageStore.getMessageUnreadCount()
    try {
      await runAsync()
      noteMessages()
      askedAt.current = now
    } catch {
      // The page shows the failure and offers another try.
    }
  }

  const look = () => {
    if (isStillFocused() && (isDue.current || timeLockStore.isLockRelease(askedAt.current))) void load()
    else void countMessages()
  }
  useFocus(() => {
    plant('home_tab_sw', 'view')
    look()
  })
  const onReturn = useEffectEvent(look)
  useEffect(() => {
    plant('state_change_active', 'view')
    return onAppState((isActive) => {
      if (isActive) onReturn()
      plant(`state_change_${isActive ? 'active' : 'inactive'}`, 'view')
    })
  }, [])
  useEvent('refresh:store-detail', () => {
    void userStore.refreshUserInfo()
    void refreshFigures()
  })
  useEvent('H5_REFRESH_HOME', () => void load())
  useEvent('H5_ACCOUNT_CHANGE', () => void refreshFigures('FUND_ACCOUNT'))
  useEvent('H5_TAKE_ORDER_STATUS_CHANGE', () => void refreshFigures('TAKE_ORDER_STATUS'))
  useEvent('update:lead-record', () => {
    if (isStillFocused()) void load()
    else isDue.current = true
  })

  return { cards: data, phase, load }
}
