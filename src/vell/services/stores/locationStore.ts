/*
 * Gets the map key from the server, keeps a copy in storage and publishes it in the store. Any
 * failure on the way leads to `fallBack`, so callers still get a key. Each outcome is reported
 * with the key masked.
 */
import { isIOS, platform } from '@/phone/platform'
import { Apis } from '../apis'
import { deployment } from '../deployment'
import { Farm } from '../farm'
import { storage } from '../storage'
import { store } from '../store'
import { initialValues } from './state'

const CACHE_KEY = 'DEFAULT_AMAP_KEY'
const channel = isIOS ? 1 : 2

const plant = (event: string, params?: object) =>
  Farm.plant({ key: `vell_app_location_${event}`, params: { channel, ...params } })

async function fetchKey() {
  const reply = await Apis.common.getAmapKey({ channel, url: 'init' })
  // An empty reply must fail, or it would overwrite the kept key and skip the fallback.
  if (!reply?.key) throw new Error('地图密钥为空')
  storage.setItem(CACHE_KEY, reply.key)
  plant('init_success', { key: '***' })
  return reply.key
}

async function fallBack(error: unknown) {
  plant('init_error', { error: error instanceof Error ? error.message : error })
  const kept = await storage.getItem<string>(CACHE_KEY).catch(() => undefined)
  plant('init_default_key', { key: '***' })
  return kept || deployment.AMAP_DEFAULT_KEYS[platform]
}

let running: Promise<string> | undefined

async function load() {
  const aMapkey = await fetchKey().catch(fallBack)
  store.setState({ aMapkey })
  return aMapkey
}

/** The key that the map service wants. */
export const locationStore = {
  initialValue: initialValues.location,

  /** Single flight. Without the server the cached key serves, or else the one that the app was built with. */
  init() {
    running ??= load().finally(() => (running = undefined))
    return running
  },

  // A fallback key in the state counts too: after one, only `init` asks the server again.
  requestKeyAsync: async () => store.state.aMapkey || locationStore.init(),
}
