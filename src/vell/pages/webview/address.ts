import { isOwnPage } from '@/services/bridge/ownPages'
import { API_CHANNEL, SOURCE_TYPE } from '@/services/environments'
import { objectToQuery } from '@/services/objectToQuery'
import { ownPagesIn, type Generation } from './generations'

type Login = { token: string; flag?: string }

/** A page's own fragment stays at the end. */
function withQuery(address: string, query: string) {
  const [page = '', ...fragment] = address.split('#')
  return [`${page}${page.includes('?') ? '&' : '?'}${query}`, ...fragment].join('#')
}

/** Where a page lies. Only pages of the platform learn who is logged in. */
export function pageAddress(generation: Generation, uri: string | undefined, { token, flag = '' }: Login) {
  if (!uri) return undefined
  const isAbsolute = /^https?:\/\//i.test(uri)
  const isOwn = !isAbsolute || (generation.knowsAbsolute && isOwnPage(uri, ownPagesIn(generation)))
  if (!isOwn) return uri
  const address = isAbsolute ? uri : `${generation.base()}${generation.folder}${uri.replace(/^\/?/, '/')}`
  const login = { token: token ? { value: token } : '', flag }
  return withQuery(address, objectToQuery({ ...login, sourceType: SOURCE_TYPE, channelType: API_CHANNEL }))
}

export const pathOf = (address = '') => /^\w+:\/\/[^/?#]+(\/[^?#]*)/.exec(address)?.[1]

/** The path without the base's own part: by this name pages refer to each other. */
export function pathBelowBase(generation: Generation, address?: string) {
  const path = pathOf(address)
  const base = (pathOf(generation.base()) ?? '') + generation.folder
  return path?.startsWith(base) ? path.slice(base.length) : path
}
