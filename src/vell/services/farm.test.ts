import { TrackingPipe } from './farm'
import { sendThrough } from './request/endpoint'

const mockDevice = jest.fn()
jest.mock('@/phone/deviceInfo', () => ({
  getDeviceInfo: () => mockDevice(),
  getNetwork: async () => ({ type: 'wifi', cellular: '' }),
  onNetwork: () => () => undefined,
}))

type Sent = { base: { com: Record<string, string> }; points: { key: string; params?: unknown }[] }

const sent: Sent[] = []
let answer: () => Promise<unknown>
const delivered = async () => ({ status: 200, data: { success: true } })
const refused = async () => ({ status: 200, data: { success: false } })

const keys = () => sent.map(({ points }) => points.map(({ key }) => key).join(' '))
const quietTime = () => jest.advanceTimersByTimeAsync(1000)

beforeEach(() => {
  jest.useFakeTimers()
  sent.splice(0)
  answer = delivered
  mockDevice.mockReset().mockResolvedValue({ uniqueId: 'd' })
  sendThrough((_url, _method, _options, batch) => {
    sent.push(batch as Sent)
    return answer()
  })
})
afterEach(() => jest.useRealTimers())

async function startedPipe() {
  const pipe = new TrackingPipe()
  pipe.digPure({ app: 'vell', limit: 1 })
  await pipe.initDevice()
  return pipe
}

test('nothing leaves before the device is known; then a burst goes as one batch with what was held', async () => {
  const pipe = new TrackingPipe()
  pipe.digPure({ app: 'vell', limit: 1 })
  pipe.plant({ key: 'early', method: 'view' })
  await quietTime()
  await pipe.initDevice()
  await quietTime()
  expect(sent).toEqual([])
  pipe.plant({ key: 'one', method: 'view' })
  await jest.advanceTimersByTimeAsync(900)
  pipe.plant({ key: 'two', method: 'view' })
  await quietTime()
  expect(keys()).toEqual(['one two early'])
})

test('a device that could not be read is read again at the next point', async () => {
  mockDevice.mockRejectedValueOnce(new Error())
  const pipe = new TrackingPipe()
  pipe.digPure({ limit: 1 })
  await expect(pipe.initDevice()).rejects.toThrow()
  pipe.plant({ key: 'one' })
  await quietTime()
  pipe.plant({ key: 'two' })
  await quietTime()
  expect(keys()).toEqual(['two one'])
})

test.each([
  ['refused', refused],
  ['lost', () => Promise.reject(new Error('请求超时'))],
])('%s batches go again, merged where run and user are the same', async (_, failure) => {
  const pipe = await startedPipe()
  answer = failure
  for (const key of ['one', 'two']) {
    pipe.plant({ key })
    await quietTime()
  }
  answer = delivered
  sent.splice(0)
  pipe.addNutr({ uid: 7 })
  await quietTime()
  expect(sent.map(({ points }) => points.length)).toEqual([2])
  pipe.plant({ key: 'three' })
  await quietTime()
  expect(sent[1]).toMatchObject({ base: { com: { uid: 7 } }, points: [{ key: 'three' }] })
})

test('secrets are starred, and the oldest points give way when nothing can be sent', async () => {
  const pipe = new TrackingPipe()
  pipe.digPure({ limit: 1 })
  for (let count = 0; count < 600; count++) pipe.plant({ key: `early${count}` })
  await pipe.initDevice()
  pipe.plant({ key: 'login', params: { phone: '13800000001', captcha: '246810', page: '/login' } })
  await quietTime()
  expect(sent[0]?.points).toHaveLength(501)
  expect(sent[0]?.points[1]?.key).toBe('early100')
  expect(sent[0]?.points[0]?.params).toEqual({ phone: '***', captcha: '***', page: '/login' })
})
