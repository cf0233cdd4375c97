import { repeatInBackground } from '../backgroundTimer'
import { restartApp } from '../shell'
import { getPosition, onPosition, startPositions, stopPositions } from './'

type Hear = (reading: object) => void
interface Options {
  enableHighAccuracy?: boolean
  timeout?: number
}

let mockIsOn = true
let mockIsLeft = true
/** What the phone answers to satellites and to the network: after how long, with which latitude, how sharp. */
let mockAnswers: Record<
  'fine' | 'rough' | 'last',
  [wait: number, latitude: number, accuracy?: number] | undefined
>
let mockHear: Hear | undefined
let mockMiss: (() => void) | undefined
let mockBring: ((event: { data: { locations: object[] } }) => Promise<void>) | undefined

const mockStart = jest.fn(async () => undefined)
const mockStop = jest.fn(async () => undefined)
const mockAt = (latitude: number, timestamp: number, accuracy = 5) => ({
  coords: { latitude, longitude: 2, accuracy },
  timestamp,
})

jest.mock('./source', () => jest.requireActual('./source.ts')) // Jest would take that of iPhones
jest.mock('expo-task-manager', () => ({
  defineTask: (_: string, bring: typeof mockBring) => (mockBring = bring),
  isTaskRegisteredAsync: () => Promise.resolve().then(() => mockIsLeft),
}))
jest.mock('expo-location', () => ({
  Accuracy: {},
  ActivityType: {},
  hasServicesEnabledAsync: async () => mockIsOn,
  startLocationUpdatesAsync: () => mockStart(),
  stopLocationUpdatesAsync: () => mockStop(),
}))
jest.mock('@react-native-community/geolocation', () => ({
  __esModule: true,
  default: {
    setRNConfiguration: () => undefined,
    getCurrentPosition(hear: Hear, fail: () => void, { enableHighAccuracy, timeout = 0 }: Options) {
      if (!mockIsOn) return setTimeout(fail)
      const answer = mockAnswers[timeout ? (enableHighAccuracy ? 'fine' : 'rough') : 'last']
      if (answer && answer[0] <= timeout)
        setTimeout(() => hear(mockAt(answer[1], Date.now(), answer[2])), answer[0])
      else setTimeout(fail, timeout)
    },
    watchPosition: (hear: Hear, miss: () => void) => ((mockHear = hear), (mockMiss = miss), 7),
    clearWatch: (id: number) => id === 7 && (mockHear = undefined),
  },
}))

jest.useFakeTimers() // from the start: the app looks for a forgotten drive at once

beforeEach(() => {
  mockIsOn = true
  mockAnswers = { fine: undefined, rough: undefined, last: undefined }
})

test('ends a drive that an earlier run of the app has left on', async () => {
  await jest.advanceTimersByTimeAsync(500)
  expect(mockStop).toHaveBeenCalledTimes(1)
  await mockBring?.({ data: { locations: [mockAt(41, 0)] } }) // what was still on its way
  expect([mockStart, mockStop].map((call) => call.mock.calls.length)).toEqual([0, 2])
  mockIsLeft = false
})

test.each([
  ['the network at once when it is sharp', { fine: [3000, 41], rough: [100, 42, 90] }, 100, 42],
  ['satellites that are quick when it is not', { fine: [3000, 41], rough: [100, 42, 800] }, 3000, 41],
  ['the network when satellites take long', { fine: [9000, 41], rough: [100, 42, 800] }, 5000, 42],
  ['satellites where no network knows the place', { fine: [9000, 41] }, 9000, 41],
  ['the last one where nothing is heard, while a clock-in still waits', { last: [0, 43] }, 8000, 43],
] as const)('the position comes from %s', async (_, answers, wait, latitude) => {
  mockAnswers = { ...mockAnswers, ...(answers as object) }
  let heard: number | undefined
  void getPosition().then((position) => (heard = position.latitude))
  await jest.advanceTimersByTimeAsync(wait - 1)
  expect(heard).toBeUndefined()
  await jest.advanceTimersByTimeAsync(10)
  expect(heard).toBe(latitude)
})

test('waits for satellites once under a metal roof, not for each machine, and again in the yard', async () => {
  const timeOf = async () => {
    const start = Date.now()
    let end = 0
    void getPosition()
      .catch(() => undefined)
      .then(() => (end = Date.now()))
    await jest.advanceTimersByTimeAsync(20_000)
    return end - start
  }
  mockAnswers = { ...mockAnswers, rough: [100, 42, 800] }
  await timeOf()
  expect(await timeOf()).toBeLessThan(200)
  mockAnswers.fine = [3000, 41]
  await timeOf()
  expect(await timeOf()).toBe(3000)
  mockAnswers.fine = undefined
  await timeOf()
  await jest.advanceTimersByTimeAsync(120_000)
  mockIsOn = false // nobody has waited for satellites then
  await timeOf()
  mockIsOn = true
  expect(await timeOf()).toBe(5000)
})

test.each([
  [true, '暂时无法获取位置，请稍后再试'],
  [false, '手机的定位服务未开启'],
])('says why there is none (location switched on: %s)', async (isOn, message) => {
  mockIsOn = isOn
  const failure = getPosition().catch((error: Error) => error.message)
  await jest.advanceTimersByTimeAsync(20_000)
  expect(await failure).toBe(message)
})

test('follows a driver by the system, under the notice that keeps the app awake', async () => {
  mockStart.mockClear()
  const heard: unknown[] = []
  const stopListening = onPosition((position) => heard.push(position?.timestamp))
  await startPositions()
  expect(mockStart).toHaveBeenCalledTimes(1)
  for (const time of [10_000, 11_000, 15_000]) mockHear?.(mockAt(41, time))
  await mockBring?.({ data: { locations: [mockAt(41, 5000)] } }) // the task's own, which come late
  expect(heard).toEqual([10_000, 15_000])

  await stopPositions()
  expect(mockHear).toBeUndefined()
  stopListening()
})

test('in a hall, where Android finds no position, what is due in the background runs all the same', async () => {
  const run = jest.fn()
  const stop = repeatInBackground(10_000, run)
  await startPositions()
  jest.setSystemTime(Date.now() + 60_000) // the timers rest meanwhile
  mockMiss?.()
  expect(run).toHaveBeenCalledTimes(1)
  stop()
  await stopPositions()
})

test('leaves no listener to the system when the app starts itself anew during a drive', async () => {
  await startPositions()
  expect(mockHear).toBeDefined()
  const reload = jest.fn(async () => expect(mockHear).toBeUndefined())
  await restartApp(reload)
  expect(reload).toHaveBeenCalled()
})
