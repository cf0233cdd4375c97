import type { NavTarget } from './apis/types'
import { provideNavigation, type AppNavigation } from './context'
import { eventEmitter } from './events'
import { openTarget } from './openTarget'
import { store } from './store'

const navigate = jest.fn()
const push = jest.fn()
let routes: { name: string; params?: object }[] = []
provideNavigation({
  navigate,
  push,
  getState: () => ({ index: 0, routes, routeNames: ['/', '/init-screen', '/order/detail'] }),
} as unknown as AppNavigation)
beforeEach(() => jest.clearAllMocks())
afterEach(() => store.setState({ isMerchantIdentity: false, userExtra: {} }))

const pageName = '/order/detail'

test.each<[unknown, object]>([
  [{ id: 1 }, { id: 1 }],
  ['{"id":1}', { id: 1 }],
  [{ pushSource: 'own' }, { pushSource: 'own' }],
  ['{"id"', {}],
  ['"text"', {}],
  [[1], {}],
  [null, {}],
  [undefined, {}],
])('a target with the params %j opens its screen', async (params, read) => {
  const target = { pageName, params } as NavTarget
  expect(await openTarget(target, { params: { pushSource: true } })).toBe(true)
  expect(navigate).toHaveBeenCalledWith(pageName, { pushSource: true, ...read })
})

test.each([null, undefined, {}, { pageName: '' }, { pageName: '/of/a/newer/app' }])(
  'the target %j opens nothing',
  async (target) => {
    expect(await openTarget(target)).toBe(false)
    expect(navigate).not.toHaveBeenCalled()
  },
)

test('the home is that of the account, and there is only one, however a message asks for it', async () => {
  await openTarget({ pageName: '/' }, { way: 'push' })
  expect(navigate).toHaveBeenCalledWith('/init-screen', {})
})

test.each([
  ['the same record in sight', [{ name: pageName, params: { id: 7 } }], navigate],
  ['another record in sight', [{ name: pageName, params: { id: 8 } }], push],
  ['a form over it', [{ name: pageName, params: { id: 7 } }, { name: '/visit/form' }], push],
])('what comes from outside takes no open screen away: %s', async (_, open, move) => {
  routes = open
  const change = jest.fn()
  const subscription = eventEmitter.addListener('change:records', change)
  await openTarget({ pageName, params: { id: 7 } }, { way: 'cover' })
  subscription.remove()
  expect(change).toHaveBeenCalledTimes(1)
  expect([navigate, push].filter(({ mock }) => mock.calls.length)).toEqual([move])
})

test('a merchant whom the platform has closed gets no further', async () => {
  store.setState({ isMerchantIdentity: true, userExtra: { enableStatus: 1 } })
  for (const name of ['/', pageName]) expect(await openTarget({ pageName: name })).toBe(false)
  expect(navigate).not.toHaveBeenCalled()
})

test.each([
  ['a forced', {}, false],
  ['an optional', { upgradeStrategy: 'OPTIONAL' }, true],
])('over %s update it opens: %s', async (_, params, isOpened) => {
  routes = [{ name: '/app-upgrade-manager', params }]
  expect(await openTarget({ pageName, params: { id: 7 } }, { way: 'cover' })).toBe(isOpened)
  expect(push).toHaveBeenCalledTimes(Number(isOpened))
})
