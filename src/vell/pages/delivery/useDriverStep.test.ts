import { act, renderHook } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import { workManager } from '@/services/workManager'
import { useDriverStep } from './useDriverStep'

jest.useFakeTimers()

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
    current: async () => ({ latitude: 30, longitude: 114 }),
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
  await act(() => result.current())
  expect(mockReports.size).toBe(1)
})
