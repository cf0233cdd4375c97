import { Apis } from '../apis'
import { context } from '../context'
import { eventEmitter } from '../events'
import { Loading, showFailure, Toast } from '../overlays'
import { readToken, saveToken } from '../request/authorization'
import { currentSession, nextSession } from '../session'
import { delayPromise, sleep } from '../sleep'
import { storage } from '../storage'
import { store } from '../store'
import { takeNewest } from '../takeNewest'
import {
  endLogin,
  forgetUser,
  getAuthorityList,
  isExcavator,
  loadExtra,
  noteStore,
  startLogin,
} from './login'
import { initialValues, type SplashRecord } from './state'

let telling: Promise<unknown> | undefined
let ending: Promise<void> | undefined

async function tellLogout() {
  const release = Loading.hold({ delay: 500 })
  await Promise.race([Apis.user.logout(), sleep(3000)]).catch(() => undefined)
  release()
}

export const userStore = {
  initialValue: initialValues.user,

  /**
   * Loads the logged-in user; without a token it leads to the login and yields nothing. A failure logs nobody out: on the
   * weak network of a yard the SMS code for a new login may never arrive.
   */
  async init() {
    const { navigation } = await context()
    const session = currentSession()
    const token = await readToken()
    if (!token) return navigation.replace('/login')
    return startLogin(token, session)
  },

  async userLogin(login: { phone: string; captcha: string; channelType: string; identity: string }) {
    const reply = await delayPromise(Apis.user.loginByCode(login))
    const token = reply?.access_token
    if (!token || typeof token !== 'string') throw new Error('登录失败，请稍后再试')
    nextSession()
    // Each request names the user's store: the new user's first ones must not name the last user's.
    const { userExtra, flag, isMerchantIdentity, isExcavatorAccount } = initialValues.user
    store.setState({ token, userExtra, flag, isMerchantIdentity, isExcavatorAccount })
    await forgetUser()
    if (!(await saveToken(token, String(reply.token_type ?? ''))))
      Toast.show('手机存储空间不足，下次打开应用时需要重新登录', { duration: 3500 })
  },

  /**
   * When it fails the last record stays, and the user is told, since he is waiting for the new one. His rights are loaded
   * as well: the platform may have accepted him as a merchant.
   */
  async refreshUserInfo() {
    const session = currentSession()
    const rights = getAuthorityList(store.state.userInfo.identity)
    const loaded = await Promise.all([loadExtra(), rights]).catch(showFailure)
    if (!loaded?.[0] || session !== currentSession()) return
    const [userExtra, [authorityList, permissions]] = loaded
    store.setState({ userExtra, authorityList, permissions, isExcavatorAccount: isExcavator(userExtra) })
    noteStore(userExtra)
  },

  /** SMS codes go to the new number from now on. */
  changePhone(phone: string) {
    const userInfo = { ...store.state.userInfo, phone }
    store.setState({ userInfo })
    storage.setItem('USER_INFO_KEY', userInfo)
  },

  /**
   * One logout at a time, however many requests report an ended login. With `tellServer` the server hears of it first, but
   * whatever it answers, the user is logged out after three seconds at most.
   */
  async logout(tellServer = false) {
    if (tellServer) {
      const session = currentSession()
      telling ??= tellLogout().finally(() => (telling = undefined))
      await telling
      if (session !== currentSession()) return
    }
    ending ??= endLogin().finally(() => (ending = undefined))
    return ending
  },

  getAuthorityList,

  getApprovalWaitingCount: () =>
    takeNewest(
      'approvals',
      () => Apis.me.approval.waitingCount({ status: 'PENDING', bizIdentityType: 'MERCHANT' }),
      (reply) => eventEmitter.emit('load:approval-waiting-count', { ...reply }),
    ),

  getDeviceTabCount: () =>
    takeNewest(
      'device tab',
      () => Apis.reorganizedOrder.count(),
      (reply) => eventEmitter.emit('load:device-tab-count', reply ?? {}),
    ),

  async setHasReadAndAuthorize(hasReadAndAuthorize: boolean) {
    store.setState({ hasReadAndAuthorize })
    storage.setItem('HAS_READ_AND_AUTHORIZE_KEY', hasReadAndAuthorize)
  },

  async saveSplashScreenImage(splash: SplashRecord) {
    storage.setItem('SPLASH_SCREEN_IMAGE_KEY', splash)
  },

  userStorage: {
    set: (key: string, value: unknown) => storage.setItem(`${key}_${store.state.userInfo.id}`, value),
    get: <Value>(key: string) => storage.getItem<Value>(`${key}_${store.state.userInfo.id}`),
  },
}
