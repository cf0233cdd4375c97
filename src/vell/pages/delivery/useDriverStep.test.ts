import { act, renderHook } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import { workManager } from '@/services/workManager'
import { useDriverStep } from './useDriverStep'

jest.useFakeTimers()

/** How long the user takes over the system's question, and the phone over its position. */
const mockPhone = { question: Promise.resolve(), search: 0 }

const mockReports = new Set<() => void>()
jest.mock('@/phone/backgroundTimer', () => ({
  repeatInBackground: (_period: number, run: () => void) => {
    mockReports.add(run)
    return () => mockReports.delete(run)
  },
}))
jest.mock('@/services/geolocation', () => ({
  geolocation: {
    isReady: () => true,
    canLocate: async () => false,
    mayLocate: () => mockPhone.question,
    current: async () => {
      await mockPhone.question
      await new Promise((resolve) => setTimeout(resolve, mockPhone.search))
      return { latitude: 30, longitude: 114 }
    },
  },
}))

test.each([
  ['arrived at the yard', 'PENDING', async () => ({ result: true })],
  ['arrived, and the answer got lost', 'PENDING', () => Promise.reject(new Error('请求超时'))],
  ['departed', 'ARRIVE_LOAD_CLOCKED', async () => null],
  ['departed, and the answer got lost', 'ARRIVE_LOAD_CLOCKED', () => Promise.reject(new Error('请求超时'))],
])('a driver who has %s is followed from then on', async (_, stage, answer) => {
  let processingTransportWorkOrderCount = 0
  sendThrough(async (url) => {
    if (url === Apis.transport.statistics.url) return { processingTransportWorkOrderCount }
    processingTransportWorkOrderCount = 1
    return answer()
  })
  store.setState({
    userInfo: { id: 7, identity: 'LOGISTICS_PROVIDER' },
    authorityList: [{ permissionCode: 'LBS_COMMON' }],
  })
  await workManager.loopReportIfNeeded()
  expect(mockReports.size).toBe(0)
  const { result } = renderHook(() => useDriverStep({ stage, deviceCustomerSellItems: [] }, []))
  await act(async () => {
    const step = result.current()
    await jest.advanceTimersByTimeAsync(0)
    await step
  })
  expect(mockReports.size).toBe(1)
})

test.each([
  [30_000, 9000, '打卡成功'],
  [0, 11_000, '获取定位超时，请重试'],
])(
  'who answers the system after %d ms and is found after %d ms more reads %s',
  async (read, search, told) => {
    const toasts: unknown[] = []
    const subscription = eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
    sendThrough(async () => ({ result: true }))
    mockPhone.question = new Promise((resolve) => setTimeout(resolve, read))
    mockPhone.search = search
    const { result } = renderHook(() => useDriverStep({ stage: 'PENDING' }, []))
    await act(async () => {
      void result.current()
      await jest.advanceTimersByTimeAsync(60_000)
    })
    subscription.remove()
    expect(toasts).toEqual([told])
  },
)
