import { ownPagesOf, type OwnPages } from '@/services/bridge/ownPages'
import { API_CHANNEL, envConfig, H5_ROUTE_BASENAME, SOURCE_TYPE } from '@/services/environments'
import type { StoreState } from '@/services/stores/state'

type PageSettings = Pick<StoreState, 'token' | 'flag' | 'authorityList'> & {
  insets: { top: number; bottom: number }
}

/** What sets the older web pages apart from the newer ones. */
export type Generation = {
  base: () => string
  /** The folder of the pages below the base address. */
  folder: string
  /** Whether the platform's pages learn of the login also when they are opened by their whole address. */
  knowsAbsolute: boolean
  /** Whether pages have a history of their own, for the back key and the swipe. */
  hasHistory: boolean
  playsMedia: boolean
  /** What a page finds in its local storage, in this order. */
  entries: (settings: PageSettings) => Record<string, string>
}

const commonEntries = (authorityKey: string, { flag, authorityList, insets }: PageSettings) => ({
  flag: JSON.stringify({ value: flag }),
  sourceType: SOURCE_TYPE,
  [authorityKey]: JSON.stringify(authorityList),
  safeAreaInsetsTop: String(insets.top),
  safeAreaInsetsBottom: String(insets.bottom),
})

export const olderPages: Generation = {
  base: () => envConfig.WEB_BASE_URL,
  folder: `/${H5_ROUTE_BASENAME}`,
  knowsAbsolute: false,
  hasHistory: false,
  playsMedia: false,
  entries: (settings) => ({
    STORE_KEY_ACCESS_TOKEN: JSON.stringify({ value: settings.token || undefined }),
    ...commonEntries('AuthorityList', settings),
    routeBasename: H5_ROUTE_BASENAME,
    webviewVersion: '1.0.0',
    CHANNEL_TYPE: API_CHANNEL,
  }),
}

export const newerPages: Generation = {
  base: () => envConfig.LEAGUE_WEB_BASE_URL,
  folder: '',
  knowsAbsolute: true,
  hasHistory: true,
  playsMedia: true,
  entries: (settings) => ({
    GLOBAL_DATA: JSON.stringify({ value: { token: settings.token || undefined } }),
    ...commonEntries('authorityList', settings),
    webviewVersion: '2.0.0',
    CHANNEL_TYPE: API_CHANNEL,
  }),
}

export const ownPagesIn = (generation: Generation) => ownPagesOf(generation.base())

/**
 * Writes the entries before a page's scripts run, but only into the platform's own pages. Older web views run it after
 * them: until it knows whose page it is, it calls and reads nothing that a page can replace.
 */
export const storageScript = (entries: Record<string, string>, { origins, hosts }: OwnPages) => `
(function () {
  'use strict'
  var host = '.' + location.host
  function endsWith(end) {
    var start = host.length - end.length
    if (start < 0) return false
    for (var at = 0; at < end.length; at++) if (host[start + at] !== end[at]) return false
    return true
  }
  var origins = ${JSON.stringify(origins)}
  var ends = ${JSON.stringify(hosts.map((host) => `.${host}`))}
  var isOwn = false
  for (var i = 0; i < origins.length; i++) if (location.origin === origins[i]) isOwn = true
  for (i = 0; i < ends.length; i++) if (location.protocol === 'https:' && endsWith(ends[i])) isOwn = true
  if (!isOwn) return
  var entries = ${JSON.stringify(Object.entries(entries))}
  entries.forEach(function (entry) { localStorage.setItem(entry[0], entry[1]) })
})()`
