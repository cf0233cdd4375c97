import { analyticsSdk } from '@/device/analyticsSdk'
import { platform } from '@/device/platform'
import { deployment } from './deployment'
import { envConfig } from './environments'
import { Farm, type TrackingPoint } from './farm'
import { pageNameOf } from './pageNames'
import { store } from './store'

const appKey = platform === 'ios' ? deployment.UMENG_APP_KEY_IOS : deployment.UMENG_APP_KEY_ANDROID

let isReady = false
const startTimes = new Map<string, number>()

function plantPage(key: string, path: string) {
  const page = path.replace(/\?.*$/s, '').replace(/\d+$/, '')
  Farm.plant({
    immediately: !envConfig.isProd,
    key,
    method: 'route',
    params: {
      page,
      pageName: pageNameOf(page),
      merchantType: store.state.userExtra?.merchantRuleConfigVO?.type ?? undefined,
    },
  })
}

/** Tells the tracking pipe, and the analytics SDK once it runs, which pages are open and what is done there. */
export const omega = {
  /** A build without the SDK stays not ready; the tracking pipe hears everything all the same. */
  init(channel?: string) {
    analyticsSdk.initSDK({ appKey, debug: 'false', channel: channel || 'unknown' }).then(
      () => (isReady = true),
      () => (isReady = false),
    )
  },

  isReady: () => isReady,
  getInfo: () => analyticsSdk.getInfo(),

  onPageStart(page: string) {
    if (isReady) analyticsSdk.onPageStart(page)
    plantPage('app_route_navigation_change', page)
  },

  onPageEnd(page: string) {
    if (isReady) analyticsSdk.onPageEnd(page)
    plantPage('app_route_navigation_exit', page)
  },

  plant: (point: TrackingPoint) => Farm.plant(point),

  onEvent(key: string, params?: Record<string, unknown>, count?: number) {
    Farm.plant({ key, method: 'view', params })
    if (!isReady || envConfig.env !== 'prod') return
    if (count) analyticsSdk.onEventWithMapAndCount(key, params ?? {}, count)
    else analyticsSdk.onEventWithMap(key, params ?? {})
  },

  onEventBegin: (key: string) => void startTimes.set(key, Date.now()),

  onEventEnd(key: string, params?: Record<string, unknown>) {
    const start = startTimes.get(key)
    omega.onEvent(key, { ...params, duration: start === undefined ? 0 : Date.now() - start })
  },
}
