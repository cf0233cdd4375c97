import { NavigationContext } from '@react-navigation/native'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { useVehicles } from './useVehicles'

const line = (id: string) => ({ deviceCustomerSellitemId: id, num: 1 })
const navigation = { goBack: jest.fn(), isFocused: () => true, addListener: () => () => undefined }

test('a line that a colleague takes off the order is not sent with the vehicles that were to carry it', async () => {
  const load = jest
    .spyOn(Apis.dispatch.enter, 'detail')
    .mockResolvedValue({ deviceCustomerSellItems: [line('11'), line('12')] })
  const send = jest.spyOn(Apis.dispatch.enter, 'dispatch').mockResolvedValue(null)
  const { result } = renderHook(() => useVehicles('7', false), {
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  })
  await waitFor(() => expect(result.current.order).toBeTruthy())
  const dispatchJobs = ['11', '12'].map((deviceCustomerSpuId) => ({ deviceCustomerSpuId, dispatchNum: 1 }))
  act(() => result.current.add({ transportWorkOrderCode: 'A', dispatchJobs }))

  load.mockResolvedValue({ deviceCustomerSellItems: [line('12')] })
  await act(async () => void eventEmitter.emit('change:records'))
  await waitFor(() => expect(result.current.order?.deviceCustomerSellItems).toHaveLength(1))
  await act(async () => void (await result.current.submit()))
  expect(send.mock.calls).toEqual([
    [
      {
        expressOrderId: '7',
        workOrderList: [{ transportWorkOrderCode: 'A', dispatchJobs: [dispatchJobs[1]] }],
      },
    ],
  ])
})
