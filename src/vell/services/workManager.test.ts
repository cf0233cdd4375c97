import type { Position } from '@/phone/position'
import { Apis } from './apis'
import { sendThrough } from './request/endpoint'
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
  stopPositions: async () => undefined,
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

const server = { transports: 1, isOnline: true, reports: [] as number[][], arrival: Promise.resolve() }
const settle = () => new Promise((resolve) => setTimeout(resolve, 5))
const key = 'DRIVER_TRACE_7'

async function tick(...times: number[]) {
  for (const timestamp of times) mockHear?.({ latitude: 30, longitude: 114, timestamp })
  mockTimers.forEach((run) => run())
  await settle()
}

const driver = { userInfo: { id: 7, identity: 'LOGISTICS_PROVIDER' as const } }

beforeEach(() => {
  Object.assign(server, { transports: 1, isOnline: true, reports: [], arrival: Promise.resolve() })
  store.setState({ ...driver, authorityList: [{ permissionCode: 'LBS_COMMON' }] })
  sendThrough(async (url, _method, _options, data) => {
    if (!server.isOnline) throw new Error('网络拥堵，请检查网络连接')
    if (url === Apis.transport.statistics.url) return { processingTransportWorkOrderCount: server.transports }
    const { locationInfos } = data as { locationInfos: { locateTime: number }[] }
    server.reports.push(locationInfos.map(({ locateTime }) => locateTime))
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
  store.setState({ userInfo: {} })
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

  storage.setItem(key, [{ locateTime: 4 }])
  store.setState({ userInfo: {} })
  await tick()
  expect(mockTimers.size).toBe(0) // the driver has logged out
  store.setState(driver)
  await workManager.loopReportIfNeeded()
  await settle()
  await tick(5)
  expect(server.reports.at(-1)).toEqual([4, 5])
})
