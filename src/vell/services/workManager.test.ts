import type { Position } from '@/phone/position'
import { Apis } from './apis'
import { sendThrough } from './request/endpoint'
import { RequestFailure } from './request/failure'
import { nextSession } from './session'
import { storage } from './storage'
import { store } from './store'
import { workManager } from './workManager'

const mockSteps: string[] = []
let mockHear: ((position: Partial<Position>) => void) | undefined
jest.mock('@/phone/position', () => ({
  onPosition: (listener: typeof mockHear) => {
    mockHear = listener
    return () => undefined
  },
  startPositions: async () => void mockSteps.push('start'),
  stopPositions: async () => void mockSteps.push('stop'),
  arePositionsOn: () => true,
}))
const mockTimers = new Set<() => void>()
jest.mock('@/phone/backgroundTimer', () => ({
  repeatInBackground: (_period: number, run: () => void) => {
    mockTimers.add(run)
    return () => mockTimers.delete(run)
  },
}))
let mockIsAllowed = true
let mockAllows = true
jest.mock('./geolocation', () => ({
  geolocation: {
    isReady: () => true,
    canLocate: async () => mockIsAllowed,
    mayLocate: async () => {
      if (!mockIsAllowed) mockSteps.push('ask')
      mockIsAllowed ||= mockAllows
    },
    current: () => new Promise(() => undefined), // a position may take its time, the start may not
  },
}))

const server = {
  transports: 1,
  isOnline: true,
  /** The points that it won't take, and how it says so. */
  refuses: (_time: number) => false,
  status: 200,
  calls: 0,
  /** How often it was asked for his transports. */
  asked: 0,
  reports: [] as number[][],
  arrival: Promise.resolve(),
}
const settle = () => new Promise((resolve) => setTimeout(resolve, 5))
const key = 'DRIVER_TRACE_7'

async function tick(...times: number[]) {
  for (const timestamp of times) mockHear?.({ latitude: 30, longitude: 114, timestamp })
  mockTimers.forEach((run) => run())
  await settle()
}

const driver = { userInfo: { id: 7, identity: 'LOGISTICS_PROVIDER' as const } }

beforeEach(() => {
  Object.assign(server, { transports: 1, isOnline: true, refuses: () => false, status: 200, calls: 0 })
  Object.assign(server, { reports: [], arrival: Promise.resolve() })
  store.setState({ ...driver, authorityList: [{ permissionCode: 'LBS_COMMON' }] })
  sendThrough(async (url, _method, _options, data) => {
    if (!server.isOnline) throw new Error('网络拥堵，请检查网络连接')
    if (url === Apis.transport.statistics.url) {
      server.asked++
      return { processingTransportWorkOrderCount: server.transports }
    }
    const { locationInfos } = data as { locationInfos: { locateTime: number }[] }
    const times = locationInfos.map(({ locateTime }) => locateTime)
    server.calls++
    if (times.some(server.refuses)) {
      const { status } = server
      throw new RequestFailure('参数错误', 500, undefined, { status, headers: {}, data: {} })
    }
    server.reports.push(times)
    await server.arrival
  })
})

test('a driver is followed while a transport runs, in one loop', async () => {
  await Promise.all([workManager.loopReportIfNeeded(), workManager.loopReportIfNeeded()])
  expect(mockTimers.size).toBe(1)
  await tick()
  await tick(1, 2)
  expect(server.reports).toEqual([[1, 2]])
  server.transports = 0
  await workManager.loopReportIfNeeded()
  expect(mockTimers.size).toBe(0)
})

test.each([
  [true, ['ask', 'start']],
  [false, ['ask']],
])('who is asked for his position is followed as soon as he allows it (%s)', async (allows, steps) => {
  mockIsAllowed = false
  mockAllows = allows
  server.transports = 0
  await workManager.loopReportIfNeeded()
  mockSteps.length = 0
  server.transports = 1
  await workManager.loopReportIfNeeded()
  await settle()
  mockIsAllowed = true
  expect(mockSteps).toEqual(steps)
})

test.each([
  ['a merchant', { userInfo: { id: 7, identity: 'MERCHANT' as const } }],
  ['a driver without the authority', { authorityList: [] }],
])('%s is not followed', async (_name, state) => {
  store.setState(state)
  await workManager.loopReportIfNeeded()
  expect(mockTimers.size).toBe(0)
})

test('a driver who logs out while the server is asked about his work is not followed', async () => {
  server.transports = 0
  await workManager.loopReportIfNeeded()
  server.transports = 1
  const asked = workManager.loopReportIfNeeded()
  nextSession()
  await asked
  expect(mockTimers.size).toBe(0)
})

test('one report is on its way at a time, and its points are kept until it has arrived', async () => {
  await workManager.loopReportIfNeeded()
  await settle()
  let arrive = () => {}
  server.arrival = new Promise<void>((resolve) => (arrive = resolve))
  await tick(1)
  await tick(2)
  expect(server.reports).toEqual([[1]])
  expect(await storage.getItem(key)).toMatchObject([{ locateTime: 1 }])
  arrive()
  await settle()
  expect(await storage.getItem(key)).toBeUndefined()
  await tick()
  expect(server.reports).toEqual([[1], [2]])
})

test('points from a stretch without a network go with a later report, also after a restart', async () => {
  await workManager.loopReportIfNeeded()
  await settle()
  server.isOnline = false
  await tick(1)
  await tick(2)
  expect(await storage.getItem(key)).toMatchObject([{ locateTime: 1 }, { locateTime: 2 }])
  server.isOnline = true
  await tick(3)
  expect(server.reports).toEqual([[1, 2, 3]])
  expect(await storage.getItem(key)).toBeUndefined()

  mockHear?.({ latitude: 30, longitude: 114, timestamp: 4 })
  nextSession() // the driver logs out, and leaves the app at once
  expect([mockTimers.size, mockSteps.at(-1)]).toEqual([0, 'stop'])
  await workManager.loopReportIfNeeded()
  nextSession() // again, before what was kept has been read
  await settle()
  await workManager.loopReportIfNeeded()
  await settle()
  await tick(5)
  expect(server.reports.at(-1)).toEqual([4, 5])
})

const drive = (length: number) => Array.from({ length }, (_, index) => index + 1)

test.each([
  ['in its own words', 200],
  ['as a bad request', 400],
])('hours without a network arrive piece by piece, but for a point that is refused %s', async (_, status) => {
  await workManager.loopReportIfNeeded()
  await settle()
  server.isOnline = false
  await tick(...drive(6000))
  expect(await storage.getItem(key)).toHaveLength(5000) // what Android can read again
  Object.assign(server, { isOnline: true, status, refuses: (time: number) => time === 1234 })
  await tick()
  await tick()
  const arrived = server.reports.flat().sort((one, other) => one - other)
  expect(arrived).toEqual(drive(6000).filter((time) => time !== 1234))
  expect(Math.max(...server.reports.map(({ length }) => length))).toBeLessThan(500)
  expect(server.calls).toBeLessThan(80)
  expect(await storage.getItem(key)).toBeUndefined()
})

test('a line that breaks again costs one piece, and what has arrived goes no second time', async () => {
  await workManager.loopReportIfNeeded()
  await settle()
  Object.assign(server, { status: 502, refuses: (time: number) => time > 1000 })
  await tick(...drive(2000))
  const { calls } = server
  await tick()
  expect(server.calls).toBe(calls + 1)
  const arrived = server.reports.flat()
  expect(await storage.getItem(key)).toHaveLength(2000 - arrived.length)
  server.refuses = () => false
  await tick()
  expect(server.reports.flat()).toEqual(drive(2000))
})

test('a server that refuses hours of the way hears where the driver is now', async () => {
  await workManager.loopReportIfNeeded()
  await settle()
  server.refuses = (time) => time <= 1000
  await tick(...drive(1100))
  await tick(1101)
  expect(server.reports).toEqual([[1100], [1101]])
  server.refuses = () => false
  await tick()
  expect(server.reports.flat()).toContain(1099)
})

test('a server that refuses everything for a while costs two small calls each time, and no point', async () => {
  await workManager.loopReportIfNeeded()
  await settle()
  server.refuses = () => true
  await tick(...drive(300))
  const { calls } = server
  await tick()
  await tick()
  expect(server.calls).toBe(calls + 4)
  server.refuses = () => false
  await tick()
  expect(server.reports.flat()).toEqual(drive(300))
})

test('who has a phone in his pocket is followed until his job has been closed for ten minutes', async () => {
  const clock = jest.spyOn(Date, 'now')
  let now = Date.now()
  const drive = async (minutes: number) => {
    for (const end = now + minutes * 60_000; now < end;) {
      clock.mockReturnValue((now += 10_000))
      await tick(now)
    }
  }
  await workManager.loopReportIfNeeded()
  await settle()
  await drive(1)
  server.transports = 0 // for a moment, before and after it fails
  await drive(4)
  server.isOnline = false
  await drive(15)
  server.isOnline = true
  await drive(4)
  expect(mockTimers.size).toBe(1)
  server.transports = 1
  await drive(1)
  expect(server.reports.flat()).toContain(now)
  server.transports = 0
  await drive(9)
  expect(mockTimers.size).toBe(1)
  now -= 60 * 60_000 // the network has set the clock right
  await drive(2)
  expect(mockTimers.size).toBe(0)
  clock.mockRestore()
})

test('a phone that lies in a hall, where no position comes, asks once a minute until his job has been closed', async () => {
  let now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now)
  const lie = async (minutes: number) => {
    server.asked = 0
    for (const end = now + minutes * 60_000; now < end;) {
      now += 10_000
      await tick()
    }
    return server.asked
  }
  await workManager.loopReportIfNeeded()
  await settle()
  expect([await lie(5), server.reports, mockTimers.size]).toEqual([5, [], 1])
  server.transports = 0
  expect([await lie(9), mockTimers.size]).toEqual([9, 1])
  expect([await lie(9), mockTimers.size]).toEqual([1, 0])
  clock.mockRestore()
})
