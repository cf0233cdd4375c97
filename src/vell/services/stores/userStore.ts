import dayjs from 'dayjs'
import { Apis } from '../apis'
import type { Identity, UserExtra, UserInfo } from '../apis/types'
import { context } from '../context'
import { eventEmitter } from '../events'
import { Farm } from '../farm'
import { jpushUtil } from '../jpushUtil'
import { showFailure } from '../overlays'
import { readToken, removeToken, saveToken } from '../request/authorization'
import { delayPromise } from '../request/delay'
import { isLostCall } from '../request/failure'
import { currentSession, nextSession } from '../session'
import { storage } from '../storage'
import { store } from '../store'
import { initialValues, type SplashRecord } from './state'

const RENTALS = 1
const EXCAVATOR = 6

/** Kept for one login only. */
const loginKeys = [
  'USER_INFO_KEY',
  'FLAG_KEY',
  'FIRST_PAGE_MESSAGE_TIME_KEY',
  'MERCHANT_INFO_CACHE_KEY',
  'SPLASH_SCREEN_IMAGE_KEY',
]

/** Text and number differ on purpose: only numbers make an excavator account. */
const isExcavator = (extra: UserExtra | null) =>
  extra?.bizGroupCode === RENTALS && extra.bizTypeCode === EXCAVATOR

/** The push program knows a user by a number made of the end of his phone number. */
const pushSequence = ({ phone }: UserInfo) => parseInt(phone?.slice(7) ?? '', 10) || 1

let aliasTimer: ReturnType<typeof setTimeout> | undefined

async function loadUser() {
  const cached = await storage.getItem<UserInfo>('USER_INFO_KEY').catch(() => null)
  if (cached?.id) return cached
  const userInfo = await Apis.user.getUserInfo()
  storage.setItem('USER_INFO_KEY', userInfo)
  if (!userInfo) throw new Error('无法读取用户信息，请重新登录')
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
  if (session !== currentSession() || !flag) return
  storage.setItem('FLAG_KEY', flag)
  store.setState({ flag })
}

async function getAuthorityList(identify: Identity | null | undefined) {
  const [authorities, permissions] = await Promise.all([
    Apis.user.getAuthorityList({ identify }),
    Apis.user.getUsePermissions({ identify }),
  ])
  return [authorities ?? [], permissions ?? []] as const
}

async function load(token: string, session: number) {
  // Its picture shows while the rest is on its way.
  const splashScreenImage = await storage.getItem<SplashRecord>('SPLASH_SCREEN_IMAGE_KEY').catch(() => null)
  store.setState({ splashScreenImage })
  const [userInfo, userExtra, hasReadAndAuthorize] = await Promise.all([
    loadUser(),
    Apis.user.getUserExtra().catch(() => null),
    storage.getItem<boolean>('HAS_READ_AND_AUTHORIZE_KEY').catch(() => false),
  ])
  const [authorityList, permissions] = await getAuthorityList(userInfo.identity)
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
  loadFlag(session).catch(() => undefined)
  Farm.addNutr({ uid: userInfo.id, roleid: userInfo.identity })
  aliasTimer = setTimeout(() => jpushUtil.setAlias(pushSequence(userInfo), String(userInfo.id)), 3000)
  return loaded
}

let telling: Promise<unknown> | undefined
let ending: Promise<void> | undefined

async function endLogin() {
  const { navigation } = await context()
  nextSession()
  clearTimeout(aliasTimer)
  jpushUtil.deleteAlias(pushSequence(store.state.userInfo))
  await Promise.allSettled([removeToken(), ...loginKeys.map(storage.removeItem)])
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

export const userStore = {
  initialValue: initialValues.user,

  /** Loads the logged-in user; without a token it leads to the login and yields nothing. */
  async init() {
    const { navigation } = await context()
    const session = currentSession()
    const token = await readToken()
    if (!token) return navigation.replace('/login')
    try {
      return await load(token, session)
    } catch (error) {
      // A lost connection ends no login: in a yard the next code may never arrive.
      // Who has logged in meanwhile stays.
      if (session === currentSession() && !isLostCall(error)) {
        store.setState({ ...initialValues.user, hasLoadUserCache: true })
        void userStore.logout()
      }
      throw error
    }
  },

  async userLogin(login: { phone: string; captcha: string; channelType: string; identity: string }) {
    const reply = await delayPromise(Apis.user.loginByCode(login))
    nextSession()
    const token = reply?.access_token ?? ''
    // The last user's store must not travel with the new user's first calls.
    const { userExtra, flag, isMerchantIdentity, isExcavatorAccount } = initialValues.user
    store.setState({ token, userExtra, flag, isMerchantIdentity, isExcavatorAccount })
    if (token) await saveToken(token, reply?.token_type ?? '')
  },

  /** A failed refresh keeps the last good record. */
  async refreshUserInfo() {
    const session = currentSession()
    const userExtra = await Apis.user.getUserExtra().catch(() => null)
    if (!userExtra || session !== currentSession()) return
    store.setState({ userExtra, isExcavatorAccount: isExcavator(userExtra) })
  },

  /**
   * One logout at a time, however many calls report an ended login. Told to the server first, it waits for the
   * answer; a login that the server ends meanwhile is over at once.
   */
  async logout(tellServer = false) {
    if (tellServer) {
      const session = currentSession()
      telling ??= Apis.user.logout().finally(() => (telling = undefined))
      try {
        await telling
      } catch (error) {
        return showFailure(error)
      }
      if (session !== currentSession()) return
    }
    ending ??= endLogin().finally(() => (ending = undefined))
    return ending
  },

  getAuthorityList,

  async getApprovalWaitingCount() {
    const reply = await Apis.me.approval.waitingCount({ status: 'PENDING', bizIdentityType: 'MERCHANT' })
    eventEmitter.emit('load:approval-waiting-count', { ...reply })
    return reply
  },

  async getDeviceTabCount() {
    const reply = await Apis.reorganizedOrder.count()
    eventEmitter.emit('load:device-tab-count', reply ?? {})
    return reply
  },

  async setHasReadAndAuthorize(hasReadAndAuthorize: boolean) {
    store.setState({ hasReadAndAuthorize })
    storage.setItem('HAS_READ_AND_AUTHORIZE_KEY', hasReadAndAuthorize)
  },

  async saveSplashScreenImage(splash: SplashRecord) {
    storage.setItem('SPLASH_SCREEN_IMAGE_KEY', splash)
  },

  /** A corner of the storage for each user. */
  userStorage: {
    set: (key: string, value: unknown) => storage.setItem(`${key}_${store.state.userInfo.id}`, value),
    get: <Value>(key: string) => storage.getItem<Value>(`${key}_${store.state.userInfo.id}`),
  },
}
