/*
 * Tests the stores together, with the transport replaced by a list of open requests. A test starts
 * an action, finds its requests in `calls` and answers or fails them in the order it wants, which
 * is how races and late replies are played. The store, the storage and the variables inside the
 * store modules are not reset between tests, so a test sets the state it depends on.
 */
import { setProgram } from '@/phone/program'
import { Apis } from '../apis'
import { provideNavigation, type AppNavigation } from '../context'
import { Farm } from '../farm'
import { sendThrough } from '../request/endpoint'
import { nextSession } from '../session'
import { storage } from '../storage'
import { store } from '../store'
import { locationStore } from './locationStore'
import { endLogin } from './login'
import { merchantStore } from './merchantStore'
import { messageStore } from './messageStore'
import { timeLockStore } from './timeLockStore'
import { userStore } from './userStore'

type Call = { url: string; data: unknown; reply: (value: unknown) => void; fail: (error: Error) => void }

let calls: Call[] = []
/**
 * Lets the storage reads that come before a request finish, so that the request is in `calls`.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5))

beforeEach(() => {
  calls = []
  sendThrough(
    (url, _method, _options, data) => new Promise((reply, fail) => calls.push({ url, data, reply, fail })),
  )
})

describe('merchant figures', () => {
  beforeEach(() => store.setState({ merchant: {}, userInfo: { id: 7 } }))

  test('overlapping partial refreshes keep the parts of each other', async () => {
    const wallet = merchantStore.refresh('FUND_ACCOUNT')
    const picture = merchantStore.refresh(['STORE_MAIN_PIC', 'TAKE_ORDER_STATUS'])
    await settle()
    // The order of sending isn't fixed: the very first refresh reads the cache before it asks, and
    // the second one doesn't wait for that. Sorting puts the wallet request first.
    const [first, second] = calls.sort((one) => (JSON.stringify(one.data).includes('FUND') ? -1 : 1))
    expect([first?.data, second?.data]).toEqual([
      { methodVersion: 2, needQuery: ['FUND_ACCOUNT'] },
      { methodVersion: 2, needQuery: ['STORE_MAIN_PIC', 'TAKE_ORDER_STATUS'] },
    ])
    // Answered in reverse. Each refresh merges its reply into the merchant as it stands after the
    // reply, not as it was when asked, so neither part is lost.
    second?.reply({ storeMainPic: { checkStatus: 1 } })
    first?.reply({ fundAccountVO: { totalBalance: 5 } })
    await Promise.all([wallet, picture])
    expect(store.state.merchant).toEqual({
      storeMainPic: { checkStatus: 1 },
      fundAccountVO: { totalBalance: 5 },
    })
    expect(await storage.getItem('MERCHANT_INFO_CACHE_KEY')).toBeUndefined()
  })

  test('figures that were asked for before the check-in do not take it back', async () => {
    const refresh = merchantStore.refresh('FUND_ACCOUNT')
    await settle()
    const checkIn = merchantStore.signNow()
    calls[1]?.reply(true)
    await checkIn
    // The refresh began with no sign-in and now finds `signUpToday` true in the store, so it puts
    // true over the false of this outdated reply.
    calls[0]?.reply({ signUpToday: false })
    await refresh
    expect(store.state.merchant?.signUpToday).toBe(true)
  })

  test('a reply that comes after the logout leaves no trace', async () => {
    const refresh = merchantStore.refresh()
    await settle()
    // Starting a new session is what makes the reply stale: `refresh` compares sessions after the
    // reply and returns before it writes the cache or the state.
    nextSession()
    calls[0]?.reply({ storeName: 'old' })
    await refresh
    expect(store.state.merchant).toEqual({})
    expect(await storage.getItem('MERCHANT_INFO_CACHE_KEY')).toBeUndefined()
  })

  test('the guide marks the merchant as new until he was greeted', async () => {
    await merchantStore.newSettleInFlag()
    // This refresh reads the mark that was stored under the user's id, here 7; the empty reply has
    // no part in it.
    const refresh = merchantStore.refresh()
    await settle()
    calls[0]?.reply({})
    await refresh
    expect(store.state.isNewSettleIn).toBe(true)
  })
})

test('a merchant who is let in gets his rights with his record', async () => {
  const answers = new Map<string, unknown>([
    [Apis.user.getUserExtra.url, { storeId: 3 }],
    [Apis.user.getAuthorityList.url, [{ permissionCode: 'ORDER' }]],
  ])
  store.setState({ userExtra: null, authorityList: [] })
  const refresh = userStore.refreshUserInfo()
  // No `settle` is needed, since the record, the authorities and the permissions are all requested
  // before the first wait. The permissions have no entry in the map and are answered with
  // undefined.
  for (const { url, reply } of calls) reply(answers.get(url))
  await refresh
  expect(store.state).toMatchObject({
    userExtra: { storeId: 3 },
    authorityList: [{ permissionCode: 'ORDER' }],
  })
})

test('without the server the kept map key serves, and no key is reported', async () => {
  const plant = jest.spyOn(Farm, 'plant')
  storage.setItem('DEFAULT_AMAP_KEY', 'kept-key')
  // Both calls find no key in the state and join the same flight, hence the single request below.
  const keys = Promise.all([locationStore.requestKeyAsync(), locationStore.requestKeyAsync()])
  await settle()
  expect(calls).toHaveLength(1)
  calls[0]?.fail(new Error('网络拥堵，请检查网络连接'))
  expect(await keys).toEqual(['kept-key', 'kept-key'])
  expect(store.state.aMapkey).toBe('kept-key')
  // One report for the error and one for the fallback; the success report is never reached.
  expect(plant).toHaveBeenCalledTimes(2)
  expect(JSON.stringify(plant.mock.calls)).not.toContain('kept-key')
})

// The rows cover a count sent as text, both sides of the 99 limit and a reply without a number.
test.each([
  ['7', 7, '7'],
  [99, 99, '99'],
  [100, 100, '99+'],
  [null, 0, ''],
])('the unread count %p shows as %p, "%s"', async (reply, unreadCount, unreadCountDesc) => {
  const setBadge = jest.fn()
  setProgram('push', { setBadge })
  const look = messageStore.getMessageUnreadCount()
  calls[0]?.reply(reply)
  await look
  expect(store.state).toMatchObject({ unreadCount, unreadCountDesc })
  expect(setBadge).toHaveBeenCalledWith(unreadCount)
})

test('a slow count that a newer one has overtaken is told nowhere', async () => {
  const looks = [messageStore.getMessageUnreadCount(), messageStore.getMessageUnreadCount()]
  calls[1]?.reply(2)
  await looks[1]
  // The older request is answered last, and its 3 must not replace the newer 2.
  calls[0]?.reply(3)
  await looks[0]
  expect(store.state.unreadCount).toBe(2)
})

test('nobody finds the number of the last user on the icon', async () => {
  const setBadge = jest.fn()
  setProgram('push', { setBadge })
  // Without a navigation state the current route can't be "/login", so `endLogin` goes on to call
  // `reset`, which therefore has to exist.
  provideNavigation({ getState: () => undefined, reset: jest.fn() } as unknown as AppNavigation)
  await endLogin()
  expect(setBadge).toHaveBeenCalledWith(0)
})

test('a message opens its screen and is marked as read once', async () => {
  const navigation = {
    push: jest.fn(),
    navigate: jest.fn(),
    getState: () => ({ routeNames: ['/order/detail'] }),
  }
  provideNavigation(navigation as unknown as AppNavigation)
  const target = { pageName: '/order/detail', params: { id: 1 } }
  // Not awaited, because its read request is never answered and the promise would stay open.
  void messageStore.readMessage({ taskId: 5, status: 'UNREAD', navigate: target })
  // Has no target, so the detail screen opens. Being read already, it sends no request, and only
  // task 5 shows up in `calls`.
  const plain = { taskId: 6, status: 'READ' }
  await messageStore.readMessage(plain)
  expect(navigation.push).toHaveBeenCalledWith('/order/detail', { pushSource: true, id: 1 })
  expect(navigation.navigate).toHaveBeenCalledWith('/message/detail', { data: plain })
  expect(calls.map(({ url, data }) => [url, data])).toEqual([[Apis.message.read.url, [5]]])
})

// Seconds are cut to whole ones and must exceed 300: 300.9 counts as 300 and stays locked, 301 is
// free. The 0 is passed on as it is and means "never loaded". These rows need a store in which
// nothing was marked stale yet; a later change time would release 300.9 too.
test.each([
  [0, false],
  [300.9, false],
  [301, true],
])('a list loaded %d seconds ago may load again: %p', (seconds, isReleased) => {
  // A fixed clock gives the test and the store the same "now", so the age is exact.
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000_000_000)
  expect(timeLockStore.isLockRelease(seconds && Date.now() - seconds * 1000)).toBe(isReleased)
  now.mockRestore()
})

test('what was loaded before the last change may load again at once', () => {
  const now = Date.now()
  timeLockStore.markAllStale()
  // Never loaded, asked a second before the change, and asked a second after it. All are far
  // younger than five minutes, so only the change can release one.
  expect([0, now - 1000, now + 1000].map(timeLockStore.isLockRelease)).toEqual([false, true, false])
})
