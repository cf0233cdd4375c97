import { analyticsSdk } from '@/phone/analyticsSdk'
import { isIOS, platform } from '@/phone/platform'
import { deployment } from './deployment'
import { envConfig } from './environments'
import { Farm, type TrackingPoint } from './farm'
import { pageNameOf } from './pageNames'
import { store } from './store'

const appKey = isIOS ? deployment.UMENG_APP_KEY_IOS : deployment.UMENG_APP_KEY_ANDROID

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

type Params = Record<string, unknown>

/**
 * Tells the tracking pipe, and the analytics SDK once it runs, which pages are open and what is done there. A
 * patient client keeps the events that come before the SDK runs and sends them again later, so that the tracking pipe
 * gets those twice. It leaves the pages to the other client.
 */
function createClient(isPatient: boolean) {
  let isReady = false
  let early: [key: string, params: Params, count?: number][] = []
  const startTimes = new Map<string, number>()

  const client = {
    /** A build without the SDK stays not ready; the tracking pipe hears everything all the same. */
    init(channel?: string) {
      if (isPatient && isReady) return
      analyticsSdk.initSDK({ appKey, debug: 'false', channel: channel || 'unknown' }).then(
        () => {
          isReady = true
          const events = early
          early = []
          for (const event of events) client.onEvent(...event)
        },
        () => (isReady = false),
      )
    },

    isReady: () => isReady,
    getInfo: () => analyticsSdk.getInfo(),

    onPageStart(page: string) {
      if (isReady) analyticsSdk.onPageStart(page)
      if (!isPatient) plantPage('app_route_navigation_change', page)
    },

    onPageEnd(page: string) {
      if (isReady) analyticsSdk.onPageEnd(page)
      if (!isPatient) plantPage('app_route_navigation_exit', page)
    },

    plant: (point: TrackingPoint) => Farm.plant(point),

    onEvent(key: string, params?: Params, count?: number) {
      Farm.plant({ key, method: 'view', params })
      if (envConfig.env !== 'prod') return
      const attributes = params ?? (isPatient ? { platform } : {})
      if (!isReady) {
        if (isPatient) early.push([key, attributes, count])
      } else if (count) analyticsSdk.onEventWithMapAndCount(key, attributes, count)
      else analyticsSdk.onEventWithMap(key, attributes)
    },

    onEventBegin: (key: string) => void startTimes.set(key, Date.now()),

    onEventEnd(key: string, params?: Params) {
      const start = startTimes.get(key)
      client.onEvent(key, { ...params, duration: start === undefined ? 0 : Date.now() - start })
    },
  }
  return client
}

/** For screens. */
export const omega = createClient(false)

/** For code that may run before the user has agreed to the SDK's start. */
export const patientOmega = createClient(true)
