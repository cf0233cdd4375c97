import { getPosition, onPosition, startPositions, stopPositions } from './'

type Hear = (reading: object) => void
interface Options {
  enableHighAccuracy?: boolean
  timeout?: number
}

let mockHasGms = false
let mockIsOn = true
let mockIsLeft = true
/** What the phone answers to satellites and to the network: after how long, and with which latitude. */
let mockAnswers: Record<'fine' | 'rough' | 'last', [wait: number, latitude: number] | undefined>
let mockHear: Hear | undefined

const mockStart = jest.fn(async () => undefined)
const mockStop = jest.fn(async () => undefined)
const mockAt = (latitude: number, timestamp = 0) => ({ coords: { latitude, longitude: 2 }, timestamp })

jest.mock('../platform', () => ({ isAndroid: true }))
jest.mock('react-native-device-info', () => ({ hasGms: async () => mockHasGms }))
jest.mock('expo-task-manager', () => ({
  defineTask: () => undefined,
  isTaskRegisteredAsync: () => Promise.resolve().then(() => mockIsLeft),
}))
jest.mock('expo-location', () => ({
  Accuracy: {},
  ActivityType: {},
  hasServicesEnabledAsync: async () => mockIsOn,
  getCurrentPositionAsync: async () => mockAt(50),
  startLocationUpdatesAsync: () => mockStart(),
  stopLocationUpdatesAsync: () => mockStop(),
}))
jest.mock('@react-native-community/geolocation', () => ({
  __esModule: true,
  default: {
    setRNConfiguration: () => undefined,
    getCurrentPosition(hear: Hear, fail: () => void, { enableHighAccuracy, timeout = 0 }: Options) {
      const answer = mockAnswers[timeout ? (enableHighAccuracy ? 'fine' : 'rough') : 'last']
      if (answer && answer[0] <= timeout) setTimeout(() => hear(mockAt(answer[1])), answer[0])
      else setTimeout(fail, timeout)
    },
    watchPosition: (hear: Hear) => ((mockHear = hear), 7),
    clearWatch: (id: number) => id === 7 && (mockHear = undefined),
  },
}))

beforeEach(() => {
  jest.useFakeTimers()
  mockHasGms = false
  mockIsOn = true
  mockAnswers = { fine: undefined, rough: undefined, last: undefined }
})
afterEach(() => jest.useRealTimers())

test('ends the notice of a drive that an earlier run of the app has left on', async () => {
  await jest.advanceTimersByTimeAsync(0)
  expect(mockStop).toHaveBeenCalledTimes(1)
  mockIsLeft = false
})

test.each([
  ['satellites that are quick', { fine: [3000, 41], rough: [100, 42] }, 3000, 41],
  ['the network when satellites take long', { fine: [9000, 41], rough: [100, 42] }, 5000, 42],
  ['satellites where no network knows the place', { fine: [9000, 41] }, 9000, 41],
  ['the last one where nothing is heard, while a clock-in still waits', { last: [0, 43] }, 8000, 43],
] as const)('without Play services, the position comes from %s', async (_, answers, wait, latitude) => {
  mockAnswers = { ...mockAnswers, ...(answers as object) }
  let heard: number | undefined
  void getPosition().then((position) => (heard = position.latitude))
  await jest.advanceTimersByTimeAsync(wait - 1)
  expect(heard).toBeUndefined()
  await jest.advanceTimersByTimeAsync(10)
  expect(heard).toBe(latitude)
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

test('leaves phones with Play services to them', async () => {
  mockHasGms = true
  expect((await getPosition()).latitude).toBe(50)
  await startPositions()
  expect(mockHear).toBeUndefined()
  await stopPositions()
})

test('follows a driver by the system, under the notice that keeps the app awake', async () => {
  mockStart.mockClear()
  const heard: number[] = []
  const stopListening = onPosition(({ timestamp }) => heard.push(timestamp))
  await startPositions()
  expect(mockStart).toHaveBeenCalledTimes(1)
  for (const time of [10_000, 11_000, 15_000]) mockHear?.(mockAt(41, time))
  expect(heard).toEqual([10_000, 15_000])

  await stopPositions()
  expect(mockHear).toBeUndefined()
  stopListening()
})
