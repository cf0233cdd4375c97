import { act, renderHook, waitFor } from '@testing-library/react-native'
import { sendThrough } from '@/services/request/endpoint'
import { load, loadedMachines, unload } from './loading'
import { useTransport } from './useTransport'

jest.useFakeTimers()

test('a machine that is taken off while the job loads anew stays off', async () => {
  const slowPhoto: (() => void)[] = []
  sendThrough(async (url) => {
    if (url.includes('get-signed-file-info')) {
      return new Promise((answer) => slowPhoto.push(() => answer({ fileUrl: 'new' })))
    }
    return {
      stage: 'ARRIVE_LOAD_CLOCKED',
      driverTransportWorkOrderDeviceList: [],
      deviceCustomerSellItems: [
        { deviceCustomerSellitemId: 'A', num: 1, deviceInstances: [{ deviceInstanceId: '1' }] },
      ],
    }
  })
  const { result } = renderHook(() => useTransport('7'))
  await waitFor(() => expect(result.current.detail.stage).toBeTruthy())
  const lines = () => result.current.detail.deviceCustomerSellItems
  const change = (next: ReturnType<typeof lines>) =>
    act(async () => result.current.setDetail({ ...result.current.detail, deviceCustomerSellItems: next }))
  await change(load(lines(), { deviceCustomerSellitemId: 'A', deviceInstanceId: '1' }).lines)
  await act(async () => result.current.setPhotoUrls(() => [{ url: 'photo' }]))

  let renewed: Promise<void> | undefined
  await act(async () => void (renewed = result.current.renew()))
  await waitFor(() => expect(slowPhoto).toHaveLength(1))
  await change(unload(lines(), lines()![0]!, 0))
  await act(async () => {
    slowPhoto[0]?.()
    await renewed
  })
  expect(loadedMachines(lines())).toEqual([])
})
