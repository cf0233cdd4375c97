import { loadableAddress } from '@/phone/links/loadableAddress'
import { isOwnPage } from '@/services/bridge/ownPages'
import { API_CHANNEL, SOURCE_TYPE } from '@/services/environments'
import { objectToQuery } from '@/services/objectToQuery'
import { ownPagesIn, type Generation } from './generations'

type Login = { token: string; flag?: string }

/** Whoever wrote the address may have put a login of his own into it. */
const isLogin = (pair: string) =>
  [...new URLSearchParams(pair).keys()].some((name) => /^(token|flag)(\[|$)/.test(name))

/** The user's login takes the place of any other. A page's own fragment stays at the end. */
function withLogin(address: string, login: string) {
  const [page = '', ...fragment] = address.split('#')
  const [path = '', ...query] = page.split('?')
  const pairs = query
    .join('?')
    .split('&')
    .filter((pair) => pair && !isLogin(pair))
  return [`${path}?${[...pairs, login].join('&')}`, ...fragment].join('#')
}

/** Where a page lies. Only pages of the platform learn who is logged in. */
export function pageAddress(generation: Generation, uri: string | undefined, { token, flag = '' }: Login) {
  if (!uri) return undefined
  const isAbsolute = /^https?:\/\//i.test(uri)
  const address = loadableAddress(
    isAbsolute ? uri : `${generation.base()}${generation.folder}${uri.replace(/^\/?/, '/')}`,
  )
  const isOwn = !isAbsolute || (generation.knowsAbsolute && isOwnPage(address, ownPagesIn(generation)))
  if (!isOwn) return address
  const login = { token: token ? { value: token } : '', flag }
  return withLogin(address, objectToQuery({ ...login, sourceType: SOURCE_TYPE, channelType: API_CHANNEL }))
}

export const pathOf = (address = '') => /^\w+:\/\/[^/?#]+(\/[^?#]*)/.exec(address)?.[1]

/** The path without the base's own part: by this name pages refer to each other. */
export function pathBelowBase(generation: Generation, address?: string) {
  const path = pathOf(address)
  const base = (pathOf(generation.base()) ?? '') + generation.folder
  return path?.startsWith(base) ? path.slice(base.length) : path
}
