import { dropOldFiles } from '@/phone/files'
import { OVTracking } from '@/phone/nativeTracking'
import { platform } from '@/phone/platform'
import { wechat } from '@/phone/wechat'
import { workWechat } from '@/phone/workWechat'
import { deployment } from '@/services/deployment'
import { APP_CHANNEL_ANDROID, APP_CHANNEL_IOS } from '@/services/environments'
import { Farm } from '@/services/farm'
import { jpushUtil } from '@/services/jpushUtil'
import { omega } from '@/services/omega'
import { sentry } from '@/services/sentry'
import { locationStore } from '@/services/stores/locationStore'

const { WECHAT_QRLO_APP_ID, UNIVERSAL_LINK, WORK_WECHAT } = deployment

let isStarted = false

const starts: [string, () => unknown][] = [
  ['device', () => Farm.initDevice()],
  ['sentry', () => sentry.initSDK()],
  ['umeng', () => omega.init(platform === 'ios' ? APP_CHANNEL_IOS : APP_CHANNEL_ANDROID)],
  ['location', () => locationStore.init()],
  ['push', () => jpushUtil.initSDK()],
  ['wechat', () => wechat.register(WECHAT_QRLO_APP_ID, UNIVERSAL_LINK)],
  ['work-wechat', () => workWechat.register(WORK_WECHAT.scheme, WORK_WECHAT.corpId, WORK_WECHAT.agentId)],
  ['tracking', () => OVTracking.start()],
  ['files', () => dropOldFiles()],
]

/** Starts the outside SDKs once a process; one that fails keeps none of the others from starting. */
export function startSdks() {
  if (isStarted) return
  isStarted = true
  for (const [name, start] of starts) {
    new Promise((resolve) => resolve(start())).catch((error: unknown) =>
      Farm.plant({ key: 'vell_app_sdk_init_error', method: 'error', params: { name, error: String(error) } }),
    )
  }
}
