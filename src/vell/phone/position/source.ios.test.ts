import { getPosition } from './'

type Hear = (reading: object) => void

const mockAt = (latitude: number, age: number, accuracy: number) => ({
  coords: { latitude, longitude: 2, accuracy },
  timestamp: Date.now() - age,
})
let mockLast: ReturnType<typeof mockAt> | null = null
let mockHear: Hear | undefined
let mockFail = () => {}
jest.mock('expo-task-manager', () => ({ defineTask: () => undefined }))
jest.mock('expo-location', () => ({
  Accuracy: {},
  hasServicesEnabledAsync: async () => true,
  getLastKnownPositionAsync: async ({ maxAge = Infinity } = {}) =>
    mockLast && Date.now() - mockLast.timestamp <= maxAge ? mockLast : null,
  async watchPositionAsync(_: object, hear: Hear, fail: () => void) {
    mockHear = hear
    mockFail = fail
    return { remove: () => (mockHear = undefined) }
  },
}))

const wait = (time: number) => jest.advanceTimersByTimeAsync(time)
const ask = () => {
  const heard: { latitude?: number; message?: string } = {}
  getPosition().then(
    ({ latitude }) => (heard.latitude = latitude),
    ({ message }: Error) => (heard.message = message),
  )
  return heard
}

beforeEach(() => {
  jest.useFakeTimers()
  mockLast = null
})
afterEach(() => {
  expect(mockHear).toBeUndefined() // the phone looks for nothing any more
  jest.useRealTimers()
})

test('takes the last position when it is young and sharp', async () => {
  mockLast = mockAt(41, 9000, 30)
  const heard = ask()
  await wait(0)
  expect(heard.latitude).toBe(41)
})

test('takes the first good reading, no old and no wide one', async () => {
  mockLast = mockAt(40, 60_000, 5)
  const heard = ask()
  await wait(0)
  for (const reading of [mockAt(40, 60_000, 5), mockAt(42, 0, 900), mockAt(43, 0, -1)]) mockHear?.(reading)
  await wait(1000)
  expect(heard.latitude).toBeUndefined()
  mockHear?.(mockAt(41, 0, 65))
  await wait(0)
  expect(heard.latitude).toBe(41)
})

test.each([
  ['the last one of the past minutes', 60_000, 8000, { latitude: 40 }],
  ['none', 600_000, 15_000, { message: '暂时无法获取位置，请稍后再试' }],
])('where no good one comes, it is %s', async (_, age, time, outcome) => {
  mockLast = mockAt(40, age, 5)
  const heard = ask()
  await wait(time - 100)
  expect(heard).toEqual({})
  await wait(200)
  expect(heard).toEqual(outcome)
  await wait(15_000)
})

test('says at once that none comes when the phone refuses', async () => {
  const heard = ask()
  await wait(0)
  mockFail()
  await wait(0)
  expect(heard.message).toBe('暂时无法获取位置，请稍后再试')
})
