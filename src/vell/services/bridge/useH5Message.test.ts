import { act, renderHook } from '@testing-library/react-native'
import { app } from '../app'
import { provideNavigation, type AppNavigation } from '../context'
import { eventEmitter } from '../events'
import { sleep } from '../sleep'
import { store } from '../store'
import { routeMap } from './routeMap'
import { useH5Message } from './useH5Message'

const own = 'https://pages.example'
const routes = ['home', 'order', 'page', 'photo'].map((key) => ({ key, name: `/${key}` }))
const navigation = {
  push: jest.fn(),
  navigate: jest.fn(),
  replace: jest.fn(),
  pop: jest.fn(),
  getState: () => ({ index: 3, routes }),
} as unknown as jest.Mocked<AppNavigation>
provideNavigation(navigation)

const toast = jest.fn()
eventEmitter.addListener('toast', toast)

beforeEach(() => jest.clearAllMocks())

/** A screen that shows a page, and what the page hears. */
function open() {
  const heard: { type: string; data?: unknown }[] = []
  const post = (text: string, origin: string) => {
    expect(origin).toBe(own)
    heard.push(JSON.parse(text.replaceAll('%ABCDEFG%', '\\n')))
  }
  const view = { current: { post, goBack: () => true, reload: () => undefined } }
  const { result } = renderHook(() =>
    useH5Message(view, {
      ownPages: { origins: [own], hosts: [] },
      address: `${own}/start`,
      pathname: '/start',
      routeParams: { id: 7 },
      navigation,
      upload: async () => [],
    }),
  )
  const say = (message: unknown, sender = own) =>
    act(async () =>
      result.current.onMessage(typeof message === 'string' ? message : JSON.stringify(message), sender),
    )
  return { heard, say, screen: result }
}

test('a page sets up its screen and hears where it is', async () => {
  const { heard, say, screen } = open()
  await say({ type: 'setPathname', data: '/start/detail' })
  await say({ type: 'getPathData', data: { rootPathname: 'forged' } })
  await say({ type: 'setHandlerOptions', data: { uploadFile: { watermarked: true } } })
  await say({ type: 'setHandlerOptions', data: { device: {} } })
  await say({ type: 'setError', data: { type: 'network' } })
  await say({ type: 'setStatusBar', data: { barStyle: 'light-content' } })
  await say({ type: 'setStatusBar', data: { hidden: true } })
  expect(heard).toEqual([
    { type: 'getPathData', data: { rootPathname: '/start', currentPathname: '/start/detail' } },
  ])
  expect(screen.current).toMatchObject({
    error: { type: 'network' },
    statusBar: { barStyle: 'light-content', hidden: true },
    handlerOptions: { uploadFile: { watermarked: true }, device: {} },
  })
})

test('other senders change nothing and get no answer', async () => {
  const { heard, say, screen } = open()
  for (const sender of [
    'https://pages.example.evil.example',
    'null',
    'https://evil.example/?https://pages.example',
  ]) {
    await say({ type: 'getRouteParams' }, sender)
    await say({ type: 'setTitle', data: 'forged' }, sender)
  }
  expect(heard).toEqual([])
  expect(screen.current.title).toBe('')
})

test('nonsense is told, or passed over', async () => {
  const { heard, say } = open()
  await say('{')
  expect(toast).toHaveBeenCalledTimes(1)
  for (const message of [
    'null',
    '[]',
    '7',
    '{"type":"nothing"}',
    '{"type":"push"}',
    '{"type":"uploadFile"}',
  ]) {
    await say(message)
  }
  expect(toast).toHaveBeenCalledTimes(1)
  expect(heard).toEqual([])
  expect(navigation.push).not.toHaveBeenCalled()
})

/** A page that goes back is heard for a moment yet. */
const lastWords = () => act(() => sleep(100))

const page = { uri: '/order/detail', nativeTitle: '订单', request: 'A1', onTime: 1 }
routeMap.addRoute('/order/detail', 'order')
routeMap.addRoute('/closed', 'gone')

test.each([
  ['push', page, 'push', ['/webview', page]],
  ['push', { routeType: 'NATIVE', uri: '/order/list', id: 1 }, 'push', ['/order/list', { id: 1 }]],
  [
    'push',
    { routeType: 'NATIVE', uri: '/order/list', enableNavigate: true },
    'navigate',
    ['/order/list', {}],
  ],
  ['replace', { ...page, webview: '/single-webview' }, 'replace', ['/single-webview', page]],
  ['back', undefined, 'pop', [1]],
  ['back', { delta: '/order/detail' }, 'pop', [3]],
  ['back', { delta: '/order/list', routeType: 'NATIVE', id: 1 }, 'navigate', ['/order/list', { id: 1 }]],
] as const)('%s %j moves the app: %s', async (type, data, move, args) => {
  await open().say({ type, data })
  await lastWords()
  expect(navigation[move]).toHaveBeenCalledWith(...args)
})

test('a page that is not open any more is no way back', async () => {
  await open().say({ type: 'back', data: { delta: '/closed' } })
  await lastWords()
  expect(navigation.pop).not.toHaveBeenCalled()
})

test('pages keep values, hear events and read who is logged in', async () => {
  const { heard, say } = open()
  store.setState({ userInfo: { id: '3001', name: '周建国' } })
  const text = 'a "quoted" \\path\\new\n\u2028line'
  await say({ type: 'setCacheData', data: { key: 'NOTE', data: text } })
  await say({ type: 'getCacheData', data: { key: 'NOTE' } })
  await say({ type: 'getCacheData', data: { key: 'NEVER' } })
  await say({ type: 'getBaseData', data: { keys: ['userId', 'version', 'token'] } })
  await say({ type: 'eventListener', data: { key: 'change:address' } })
  act(() => eventEmitter.emit('H5_change:address', { lat: 1 }))
  expect(heard).toEqual([
    { type: 'getCacheData', data: text },
    { type: 'getCacheData' },
    { type: 'getBaseData', data: { userId: '3001', version: app.version } },
    { type: 'eventListener_change:address', data: { lat: 1 } },
  ])
})

test('a page asks for permissions by the names of its system', async () => {
  const { heard, say } = open()
  await say({ type: 'getPermission', data: { permissions: ['PHOTO_LIBRARY', 'CALL_PHONE', 'NONE'] } })
  const data = { PHOTO_LIBRARY: 'granted', CALL_PHONE: 'granted', NONE: 'denied' }
  expect(heard).toEqual([{ type: 'getPermission', data }])
})

test('a payment that fails is answered with its words', async () => {
  const { heard, say } = open()
  await say({ type: 'requestPayment', data: { paymentType: 'cash' } })
  expect(heard).toEqual([
    { type: 'requestPayment', data: { code: 'OV_MESSAGE_ERROR', message: '支付方式异常' } },
  ])
})
