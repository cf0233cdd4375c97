import { isIOS } from '@/phone/platform'
import { push, type AliasResult, type PushNotification } from '@/phone/push'
import { Apis } from './apis'
import type { NavTarget } from './apis/types'
import { deployment } from './deployment'
import { API_CHANNEL, APP_CHANNEL_ANDROID } from './environments'
import { withUser } from './fromOutside'
import { isRecent } from './instant'
import { openTarget } from './openTarget'
import { recordIn } from './recordIn'
import { store } from './store'

/** Milliseconds in which further taps on notifications open nothing. */
const TAP_PAUSE = 2000

let lastTap = -Infinity
let isListening = false

async function onNotification({ notificationEventType, extras }: PushNotification) {
  if (notificationEventType === 'notificationArrived') return
  const target = recordIn(extras?.navigate) as NavTarget
  if (!target.pageName || isRecent(lastTap, TAP_PAUSE)) return
  lastTap = Date.now()
  await withUser(() => openTarget(target, { way: 'cover', params: { pushSource: true, ...target } }))
}

/** Tells the server which device the user holds. */
async function onAlias({ alias }: AliasResult) {
  if (!alias || !store.state.token) return
  const deviceId = await push.getRegistrationId()
  if (deviceId) await Apis.message.bindingUserDevice({ channel: API_CHANNEL, deviceId })
}

// Nobody waits for these, so a failure needs no words: the next login or start binds again.
const quietly =
  <Event>(hear: (event: Event) => Promise<void>) =>
  (event: Event) =>
    void hear(event).catch(() => undefined)

export const jpushUtil = {
  /** Keeps the push program still until the user has agreed to the privacy terms. */
  setAuth(isAllowed: boolean) {
    if (!isIOS) push.setAuth(isAllowed)
  },

  initSDK() {
    if (!isIOS) {
      push.setAuth(true)
      push.init({ appKey: deployment.PUSH_APP_KEY, channel: APP_CHANNEL_ANDROID, production: 1 })
    }
    if (isListening) return
    isListening = true
    push.onNotification(quietly(onNotification))
    push.onAlias(quietly(onAlias))
  },

  /** The result comes later, marked by the sequence. */
  setAlias: (sequence: number, alias: string) => push.setAlias(sequence || 1, alias),
  deleteAlias: (sequence: number) => push.deleteAlias(sequence || 1),
  setBadge: (count: number) => void push.setBadge(count),
}
