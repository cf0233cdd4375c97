// What a login loads into the store, and what it leaves behind.
import dayjs from 'dayjs'
import { isIOS } from '@/phone/platform'
import { Apis } from '../apis'
import type { Identity, UserExtra, UserInfo } from '../apis/types'
import { context } from '../context'
import { Farm } from '../farm'
import { isRecord } from '../isRecord'
import { jpushUtil } from '../jpushUtil'
import { listOf } from '../listOf'
import { removeToken } from '../request/authorization'
import { TIMED_OUT } from '../request/exchange'
import { isRefused, isUnanswered } from '../request/failure'
import { currentSession, nextSession } from '../session'
import { storage } from '../storage'
import { store } from '../store'
import type { SplashRecord } from './state'

const RENTALS = 1
const EXCAVATOR = 6

const HAS_STORE = 'HAS_STORE_KEY'

/** Kept for one login only. */
const loginKeys = [
  HAS_STORE,
  'USER_INFO_KEY',
  'FLAG_KEY',
  'FIRST_PAGE_MESSAGE_TIME_KEY',
  'MERCHANT_INFO_CACHE_KEY',
  'SPLASH_SCREEN_IMAGE_KEY',
]

/** Compared as numbers on purpose: the same codes as texts make no excavator account. */
export const isExcavator = (extra: UserExtra | null) =>
  extra?.bizGroupCode === RENTALS && extra.bizTypeCode === EXCAVATOR

/** The push service marks its answers with this number, made of the end of the user's phone number. */
const pushSequence = ({ phone }: UserInfo) => parseInt(String(phone ?? '').slice(7), 10) || 1

let aliasTimer: ReturnType<typeof setTimeout> | undefined

/** What the last login leaves behind must not pass for the next one's. */
export const forgetUser = () => Promise.allSettled(loginKeys.map(storage.removeItem))

async function loadUser(session: number) {
  const cached = await storage.getItem<UserInfo>('USER_INFO_KEY').catch(() => null)
  if (cached?.id) return cached
  const userInfo = await Apis.user.getUserInfo()
  if (!userInfo?.id) throw new Error('无法读取用户信息，请稍后再试')
  if (session === currentSession()) storage.setItem('USER_INFO_KEY', userInfo)
  return userInfo
}

/** The times of the user's last two starts, newest first. */
async function noteStart(id: UserInfo['id']) {
  const key = `LOGIN_HISTORY_KEY_${id}`
  const earlier = await storage.getItem<string[]>(key).catch(() => [])
  const history = [dayjs().format('YYYY-MM-DD HH:mm:ss'), ...(Array.isArray(earlier) ? earlier : [])].slice(
    0,
    2,
  )
  storage.setItem(key, history)
  return history
}

async function loadFlag(session: number) {
  const flag = await Apis.user.getColoring({})
  if (session !== currentSession() || !flag || typeof flag !== 'string') return
  storage.setItem('FLAG_KEY', flag)
  store.setState({ flag })
}

export async function getAuthorityList(identify: Identity | null | undefined) {
  const [authorities, permissions] = await Promise.all([
    Apis.user.getAuthorityList({ identify }),
    Apis.user.getUsePermissions({ identify }),
  ])
  return [listOf(authorities), listOf(permissions)] as const
}

/** Null when the reply is no record. When the connection breaks it asks once more, but not after a timeout. */
export const loadExtra = (mayRepeat = true): Promise<UserExtra | null> =>
  Apis.user.getUserExtra().then(
    (userExtra) => (isRecord(userExtra) ? userExtra : null),
    (error: unknown) => {
      const isLost = isUnanswered(error) && (error as Error).message !== TIMED_OUT
      if (mayRepeat && isLost) return loadExtra(false)
      throw error
    },
  )

/** Remembers whether the user has a store, for a start at which the server can't say. */
export const noteStore = ({ storeId }: UserExtra) => storage.setItem(HAS_STORE, Boolean(storeId))

/**
 * Drivers, carriers and new merchants have no store: for them the server may refuse this call, and there is nothing to load.
 * For a user who had a store at the last start (`HAS_STORE`) a refusal is a failure. A new login forgets that.
 */
async function noExtraIfRefused(error: unknown) {
  if (isRefused(error) && !(await storage.getItem(HAS_STORE).catch(() => false))) return null
  throw error
}

/** The picture that the last start has left on the phone. */
async function lastSplash() {
  const splash = await storage.getItem<SplashRecord>('SPLASH_SCREEN_IMAGE_KEY').catch(() => null)
  if (!isIOS || !splash?.localImage) return splash
  const { keptFile } = await import('@/phone/files')
  return { ...splash, localImage: await keptFile(splash.localImage) }
}

export async function startLogin(token: string, session: number) {
  // The last start's picture shows while the rest is on its way; its flag serves until the new one comes in.
  const [splashScreenImage, flag] = await Promise.all([
    lastSplash(),
    storage.getItem<string>('FLAG_KEY').catch(() => undefined),
  ])
  store.setState({ splashScreenImage, flag: flag ?? undefined })
  const user = loadUser(session)
  const [userInfo, [authorityList, permissions], userExtra, hasReadAndAuthorize] = await Promise.all([
    user,
    user.then(({ identity }) => getAuthorityList(identity)),
    loadExtra().catch(noExtraIfRefused),
    storage.getItem<boolean>('HAS_READ_AND_AUTHORIZE_KEY').catch(() => false),
  ])
  const loginHistory = await noteStart(userInfo.id)
  if (session !== currentSession()) return

  const loaded = {
    userInfo,
    userExtra,
    authorityList,
    permissions,
    token,
    loginHistory,
    hasReadAndAuthorize: hasReadAndAuthorize === true,
    hasLoadUserCache: true,
    isExcavatorAccount: isExcavator(userExtra),
    isMerchantIdentity: userInfo.identity === 'MERCHANT',
  }
  store.setState(loaded)
  if (userExtra) noteStore(userExtra)
  loadFlag(session).catch(() => undefined)
  Farm.addNutr({ uid: userInfo.id, roleid: userInfo.identity })
  aliasTimer = setTimeout(() => jpushUtil.setAlias(pushSequence(userInfo), String(userInfo.id)), 3000)
  return loaded
}

const forgetDevice = async (user: UserInfo) => jpushUtil.deleteAlias(pushSequence(user))

export async function endLogin() {
  const { navigation } = await context()
  nextSession()
  clearTimeout(aliasTimer)
  jpushUtil.setBadge(0)
  // Whatever fails here, the user is logged out.
  await Promise.allSettled([removeToken(), forgetUser(), forgetDevice(store.state.userInfo)])
  store.setState({
    token: '',
    userInfo: {},
    unreadCount: 0,
    unreadCountDesc: '',
    readTaskIds: [],
    permissions: [],
    authorityList: [],
    merchant: {},
    isNewSettleIn: false,
  })
  if (navigation.getState()?.routes[0]?.name !== '/login') navigation.reset({ routes: [{ name: '/login' }] })
}
