import type { Answer } from '@/phone/permissions'
import * as platform from '@/phone/platform'
import { eventEmitter } from './events'
import { geolocation } from './geolocation'
import { overlayEvents } from './overlays'
import { askForPage, checkPermission, PERMISSION } from './permission'
import { storage } from './storage'

const mockSystem = {
  held: new Set<string>(),
  answer: 'granted' as Answer | Promise<Answer>,
  openSettings: jest.fn(async () => undefined),
}
const seen: string[] = []

jest.mock('@/phone/platform', () => ({
  __esModule: true,
  platform: 'android',
  isAndroid: true,
  isIOS: false,
  isBrowser: false,
}))
jest.mock('@/phone/position', () => ({ getPosition: async () => ({ latitude: 30, longitude: 114 }) }))
jest.mock('@/phone/permissions', () => ({
  permissionNames: jest.requireActual('@/phone/permissions/types').permissionNames,
  lookUpPermission: async (name: string) => (mockSystem.held.has(name) ? 'granted' : 'denied'),
  requestPermission: async (_name: string, rationale?: object) => {
    seen.push(rationale ? 'system with reasons' : 'system')
    return mockSystem.answer
  },
  requestPermissions: async (names: string[]) => {
    seen.push('system')
    return Object.fromEntries(names.map((name) => [name, mockSystem.answer]))
  },
  openSettings: () => mockSystem.openSettings(),
}))

eventEmitter.addListener(overlayEvents.rationale, ({ isShown, title }) =>
  seen.push(isShown ? title : 'hidden'),
)
eventEmitter.addListener(overlayEvents.ask, ({ title, answer }) => {
  seen.push(`ask ${title}`)
  answer(true)
})

const camera = PERMISSION.CALL_CAMERA
const key = `PERMISSION-${camera.permission}`

beforeEach(() => {
  jest.useFakeTimers()
  seen.splice(0)
  mockSystem.held.clear()
  mockSystem.openSettings.mockClear()
})
afterEach(() => jest.useRealTimers())

async function finish<Result>(run: Promise<Result>) {
  run.catch(() => undefined)
  await jest.advanceTimersByTimeAsync(2000)
  return run
}

test.each<[Answer | undefined, Answer, string[]]>([
  [undefined, 'granted', [camera.title, 'system', 'hidden']],
  ['denied', 'denied', [camera.title, 'system', 'hidden']],
  ['granted', 'granted', ['system']],
  ['never_ask_again', 'never_ask_again', ['system with reasons', `ask ${camera.title}`]],
])('after the answer %p, now %p, the user sees %j', async (last, answer, steps) => {
  storage.setItem(key, last)
  mockSystem.answer = answer
  expect(await finish(checkPermission(camera))).toBe(answer === 'granted')
  expect(seen).toEqual(steps)
  expect(await storage.getItem(key)).toBe(answer)
  expect(mockSystem.openSettings).toHaveBeenCalledTimes(answer === 'never_ask_again' ? 1 : 0)
})

test('who allows it in the settings goes on where he was', async () => {
  storage.setItem(key, 'never_ask_again')
  mockSystem.answer = 'never_ask_again'
  mockSystem.openSettings.mockImplementationOnce(async () => void mockSystem.held.add(camera.permission))
  expect(await finish(checkPermission(camera))).toBe(true)
})

test('a permission that is held needs no word', async () => {
  mockSystem.held.add(camera.permission)
  expect(await checkPermission(camera)).toBe(true)
  expect(seen).toEqual([])
})

test('in a browser, whose question may stay unanswered, the reasons go by themselves', async () => {
  const browser = jest.replaceProperty(platform, 'isBrowser', true)
  storage.setItem(key, undefined)
  mockSystem.answer = new Promise(() => undefined)
  void checkPermission(camera)
  await jest.advanceTimersByTimeAsync(9000)
  expect(seen).toEqual([camera.title, 'system', 'hidden'])
  browser.restore()
})

const { CALL_CAMERA, MICROPHONE, ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PERMISSION

test.each([
  ['camera and microphone', [CALL_CAMERA, MICROPHONE], [CALL_CAMERA, MICROPHONE]],
  ['the position, rough and exact', [ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION], [ACCESS_FINE_LOCATION]],
])(
  'a web page that wants %s asks once for each, and the user reads what for',
  async (_, wanted, questions) => {
    storage.setItem(key, undefined)
    mockSystem.answer = 'denied'
    const names = wanted.map(({ permission }) => permission)
    expect(await finish(askForPage(names))).toEqual(Object.fromEntries(names.map((name) => [name, 'denied'])))
    expect(seen).toEqual(questions.flatMap(({ title }) => [title, 'system', 'hidden']))
  },
)

test('the position is explained, asked for, read and remembered; a refusal leads to the settings', async () => {
  mockSystem.answer = 'denied'
  expect(geolocation.getLastestLocation()).toBeNull()
  await expect(finish(geolocation.current(true))).rejects.toThrow('获取定位失败，请检查定位权限设置再重试。')
  expect(seen).toEqual(['位置权限使用说明', 'system', 'hidden', 'ask 无法获取定位'])
  mockSystem.answer = 'granted'
  await finish(geolocation.current())
  expect(geolocation.getLastestLocation()).toEqual({ latitude: 30, longitude: 114 })
})
