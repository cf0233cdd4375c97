import { useEffect, useEffectEvent, useState } from 'react'
import { lookUpPermission, openSettings, permissionNames, requestPermission } from '@/phone/permissions'
import type { Answer } from '@/phone/permissions'
import { useReturn } from '@/kit/hooks/useReturn'
import { Farm } from '@/services/farm'
import { storage } from '@/services/storage'

const KEY = 'vell_app_notification_helper_expiration'
const WEEK = 604_800_000
const { NOTIFICATION } = permissionNames

async function isDismissed() {
  const stored = await storage.getItem<string>(KEY)
  if (!stored) return false
  if (Date.now() < parseInt(stored, 10)) return true
  await storage.removeItem(KEY)
  return false
}

/** Whether to ask for notifications: not while they are allowed, and not for a week after a refusal. */
export function useNotificationHelper({ isDialog, inHome }: { isDialog: boolean; inHome?: boolean }) {
  const [status, setStatus] = useState<Answer>()
  const [dismissed, setDismissed] = useState<boolean>()
  const isWanted = status !== 'granted' && !dismissed

  useEffect(() => {
    isDismissed().then(setDismissed, (error) => {
      if (__DEV__) console.log('Failed to check expiration:', error)
      setDismissed(false)
    })
  }, [])

  // The answer may have changed in the phone's settings: each drawing looks again.
  const look = () => void lookUpPermission(NOTIFICATION).then(setStatus, () => setStatus('denied'))
  const onDrawn = useEffectEvent(look)
  useEffect(() => onDrawn())
  useReturn(look)

  useEffect(() => {
    if (!isWanted) return
    if (isDialog) Farm.plant({ key: 'vell_app_notification_helper_modal_sw', method: 'view' })
    else Farm.plant({ key: 'vell_app_notification_helper_sw', method: 'view', params: { inHome } })
  }, [isWanted, isDialog, inHome])

  const allow = async () => {
    const answer = await requestPermission(NOTIFICATION).catch((): Answer => 'denied')
    const params = { status: answer, inHome }
    Farm.plant({ key: 'vell_app_notification_helper_request_ck', method: 'click', params })
    if (answer === 'granted') setStatus(answer)
    else await openSettings()
  }

  const dismiss = () => {
    const expirationTime = Date.now() + WEEK
    const params = { expirationTime, inHome }
    Farm.plant({ key: 'vell_app_notification_helper_close_ck', method: 'click', params })
    storage.setItem(KEY, String(expirationTime))
    setDismissed(true)
  }

  // Nothing flashes up for a user who allows them already.
  const isVisible = isWanted && status !== undefined && dismissed !== undefined
  return { isVisible, allow, dismiss }
}
