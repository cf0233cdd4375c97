import { turnApp } from '../../../../scripts/tools/turnApp'
import { repeatInBackground } from '../backgroundTimer'
import { onPosition, startPositions, stopPositions } from './'

type Bring = (event: { data: { locations: object[] } }) => Promise<void>

let mockBring: Bring | undefined
let mockIsLocationOn = true
const mockStart = jest.fn(async () => undefined)
const mockStop = jest.fn(async () => undefined)
jest.mock('expo-task-manager', () => ({
  defineTask: (_: string, bring: Bring) => (mockBring = bring),
  isTaskRegisteredAsync: async () => true,
}))
jest.mock('expo-location', () => ({
  Accuracy: {},
  ActivityType: {},
  hasServicesEnabledAsync: async () => mockIsLocationOn,
  startLocationUpdatesAsync: () => mockStart(),
  stopLocationUpdatesAsync: () => mockStop(),
}))

const at = (timestamp: number) => ({ coords: { latitude: 30, longitude: 114 }, timestamp })
const bring = (...times: number[]) => mockBring?.({ data: { locations: times.map(at) } })

beforeEach(() => jest.clearAllMocks())

test('ends what an earlier run of the app has left on, and follows a driver at the pace of the report', async () => {
  await bring(1000)
  expect(mockStop).toHaveBeenCalledTimes(1)

  const heard: unknown[] = []
  const stopListening = onPosition((position) => heard.push(position?.timestamp))
  await startPositions()
  await bring(10_000, 11_000, 12_000, 15_000)
  await bring(3000) // by satellite, on a phone whose clock is ahead
  expect(heard).toEqual([10_000, 15_000, 3000])
  expect(mockStop).toHaveBeenCalledTimes(1)

  await stopPositions()
  expect(mockStop).toHaveBeenCalledTimes(2)
  stopListening()
})

test('is off in the end when it is stopped before the system has begun', async () => {
  let begin = () => {}
  mockStart.mockReturnValueOnce(new Promise((resolve) => (begin = () => resolve(undefined))))
  const starting = startPositions()
  await stopPositions()
  begin()
  await starting
  expect(mockStop).toHaveBeenCalledTimes(2)
})

test('begins by another try once the location is switched on', async () => {
  mockIsLocationOn = false
  await expect(startPositions()).rejects.toThrow('手机的定位服务未开启')
  expect(mockStart).not.toHaveBeenCalled()
  mockIsLocationOn = true
  await startPositions()
  expect(mockStart).toHaveBeenCalledTimes(1)
  await stopPositions()
})

test('begins when the driver is back from his map, since in the background the system lets nothing begin', async () => {
  turnApp('background')
  const starting = startPositions()
  await new Promise(setImmediate)
  expect(mockStart).not.toHaveBeenCalled()
  turnApp('active')
  await starting
  expect(mockStart).toHaveBeenCalledTimes(1)
  await stopPositions()
})

test('behind other apps, where timers rest, positions bring what is due, also once the clock was set back', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(5_000_000)
  const run = jest.fn()
  const stop = repeatInBackground(10_000, run)
  await startPositions()
  const runsAfter = async (now: number) => {
    clock.mockReturnValue(now)
    await bring(now)
    return run.mock.calls.length
  }
  expect(await runsAfter(5_005_000)).toBe(0)
  expect(await runsAfter(5_015_000)).toBe(1)
  expect(await runsAfter(1_400_000)).toBe(2)
  expect(await runsAfter(1_405_000)).toBe(2)
  expect(await runsAfter(1_415_000)).toBe(3)
  stop()
  await stopPositions()
  clock.mockRestore()
})
