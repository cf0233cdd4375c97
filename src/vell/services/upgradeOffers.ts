import dayjs from 'dayjs'
import { hotUpdate } from '@/phone/hotUpdate'
import { isBrowser, isIOS } from '@/phone/platform'
import { Apis } from './apis'
import type { AppVersion } from './apis/types'
import { app } from './app'
import { configEnvMap, envConfig } from './environments'
import { storage } from './storage'
import { store } from './store'

/** An offer of a newer version: from the app store, or a new code package of the hot-update service. */
export type UpgradeRecord = AppVersion & { isHotUpdate?: boolean; failedInstall?: boolean }

const TIME_FORM = 'YYYY-MM-DD HH:mm:ss'

const { CODE_PUSH_KEY_ANDROID, CODE_PUSH_KEY_IOS } = configEnvMap[envConfig.env]
export const deploymentKey = isIOS ? CODE_PUSH_KEY_IOS : CODE_PUSH_KEY_ANDROID

const shopChannels = ['qq', 'huawei', 'xiaomi', 'oppo', 'vivo']

function systemCode() {
  if (isIOS) return 'IOS'
  const channel = Apis.APP_CHANNEL_ANDROID ?? ''
  return shopChannels.includes(channel) ? `ANDROID_${channel.toUpperCase()}` : 'ANDROID'
}

export const log = (error: unknown) => {
  if (__DEV__) console.log('检查更新出错：', error)
}

/** Looks only at as many parts as the current version has; what is no number counts as equal. */
export function compareVersion(current?: string | null, offered?: string | null) {
  if (!current || !offered) return false
  const others = offered.split('.')
  for (const [index, part] of current.split('.').entries()) {
    const [own, other] = [Number(part), Number(others[index] ?? part)]
    if (own !== other && !Number.isNaN(own) && !Number.isNaN(other)) return other > own
  }
  return false
}

type Report = (error: unknown) => void

/** Never fails: `report` hears why the platform could not be asked. */
export async function checkAppVersion(report: Report = log): Promise<UpgradeRecord | undefined> {
  // In a browser, loading the page again brings the newest version. The offer would cover a half-filled form, and could
  // only download Android's package.
  if (isBrowser && !Apis.APP_CHANNEL_ANDROID) return
  try {
    const offer = await Apis.common.getVersion({
      appChannel: 'PLINTH_MERCHANT_APP',
      identify: store.state.userInfo.identity === 'MERCHANT' ? 'MERCHANT' : 'LOGISTICS',
      opSystem: systemCode(),
      channel: isIOS ? undefined : Apis.APP_CHANNEL_ANDROID,
    })
    return offer && !offer.hitWhiteList && compareVersion(app.version, offer.version) ? offer : undefined
  } catch (error) {
    report(error)
  }
}

export async function checkHotUpdate(): Promise<UpgradeRecord | undefined> {
  try {
    const offer = await hotUpdate.check(deploymentKey)
    if (!offer?.label) return
    const { appVersion: version, description: upgradeDesc, isMandatory, failedInstall } = offer
    if (failedInstall && !isMandatory) return
    if (failedInstall) await hotUpdate.clearUpdates()
    return {
      isHotUpdate: true,
      version,
      upgradeDesc,
      upgradeStrategy: isMandatory ? 'FORCE' : 'OPTIONAL',
      remindDaySpan: isMandatory ? 0 : 1,
      ...(failedInstall && { failedInstall }),
    }
  } catch (error) {
    log(error)
  }
}

/** A version from the app store holds all that a hot update would bring. */
export async function findOffer(report?: Report) {
  const [version, update] = await Promise.all([checkAppVersion(report), checkHotUpdate()])
  return version ?? update
}

/** Whether it is time to show the offer again; if so, the next reminder is set. */
export async function isTimely({ version, remindDaySpan }: UpgradeRecord) {
  if (!version || !remindDaySpan || remindDaySpan < 0) return true
  const key = `${version}_VERSION_UPGRADE_CACHE_KEY`
  const restsUntil = await storage.getItem<string>(key).catch(() => undefined)
  if (restsUntil && dayjs().format(TIME_FORM) < restsUntil) return false
  storage.setItem(key, dayjs().add(remindDaySpan, 'day').format(TIME_FORM))
  return true
}
