import { app } from '../../app'
import { H5_BASE_DATA_KEYS } from '../../environments'
import { eventEmitter } from '../../events'
import { isRecord } from '../../isRecord'
import { omega } from '../../omega'
import { noteWriting } from '../../request/endpoint'
import { storage } from '../../storage'
import { store } from '../../store'
import { timeLockStore } from '../../stores/timeLockStore'
import { H5_CACHE_PREFIX, H5_EVENT_PREFIX, MESSAGE_TYPE } from '../messages'
import { withData, type Handler } from './types'

/** Screens of the app may share these values with the pages. */
const cacheKey = (key?: string) => `${H5_CACHE_PREFIX}_${key}`
const eventName = (key?: string) => `${H5_EVENT_PREFIX}_${key}` as const

const valueAt = (record: object, path: string) =>
  path.split('.').reduce<unknown>((value, name) => (isRecord(value) ? value[name] : undefined), record)

const baseData = (name: string) => {
  const path = new Map<string, string>(Object.entries(H5_BASE_DATA_KEYS)).get(name)
  return path && (valueAt(store.state, path) || valueAt(app, path))
}

export const dataHandlers = {
  setCacheData: withData<{ key: string; data: unknown }>(({ key, data }) =>
    storage.setItem(cacheKey(key), data),
  ),
  getCacheData: withData<{ key: string; needKeyPreFix: boolean }>(
    async ({ key = '', needKeyPreFix = true }, { answer }) =>
      answer((await storage.getItem(needKeyPreFix ? cacheKey(key) : key)) ?? undefined),
  ),
  removeCacheData: withData<{ key: string }>(({ key }) => storage.removeItem(cacheKey(key))),

  eventEmit: withData<{ key: string; data: unknown }>(({ key, data }) => {
    // Web pages save records by themselves and send an event then: what the app shows may be stale.
    noteWriting()
    timeLockStore.markAllStale()
    eventEmitter.emit(eventName(key), data)
  }),
  /** One listener for each key: the page that asked last hears it. */
  eventListener: withData<{ key: string }>(({ key }, { post }) => {
    eventEmitter.removeAllListeners(eventName(key))
    eventEmitter.addListener(eventName(key), (payload) =>
      post(`${MESSAGE_TYPE.EVENT_LISTENER}_${key}`, payload),
    )
  }),

  getBaseData(data, { answer }) {
    const wanted = isRecord(data) ? data.keys : undefined
    const isAll = !wanted || (Array.isArray(wanted) && !wanted.length)
    const names = isAll ? Object.keys(H5_BASE_DATA_KEYS) : Array.isArray(wanted) ? wanted.map(String) : []
    answer(Object.fromEntries(names.map((name) => [name, baseData(name)])))
  },

  omega: withData<{ method: string; event: { eventId?: string }; params: object }>(
    ({ method = '', event, params }) => {
      const call = new Map<string, unknown>(Object.entries(omega)).get(method)
      if (typeof call === 'function') call(event?.eventId, params)
    },
  ),
} satisfies Record<string, Handler>
