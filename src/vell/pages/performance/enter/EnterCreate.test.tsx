import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import { LOGISTICS_METHODS } from '@/services/constants'
import { sendThrough } from '@/services/request/endpoint'
import type { ScreenProps } from '@/services/routes'
import EnterCreate from './EnterCreate'
import EnterCreateExcavator from './EnterCreateExcavator'

jest.mock('@/kit/Header', () => ({ Header: () => null })) // needs a navigator

const navigation = { isFocused: () => true, addListener: () => () => undefined }

type Params = ScreenProps<'/performance/enter'>['route']['params']

const open = (Screen: typeof EnterCreate, params: Params) =>
  render(
    <NavigationContext value={navigation as never}>
      <Screen navigation={navigation as never} route={{ key: 'a', name: '/performance/enter', params }} />
    </NavigationContext>,
  )

test('the same way chosen again asks for the agreed freight that got lost, and leaves a typed one', async () => {
  sendThrough(async () => null)
  const load = jest
    .spyOn(Apis.performance.enter, 'getOrderFreight')
    .mockRejectedValueOnce(new Error('网络拥堵'))
    .mockResolvedValue({ freight: 450 })
  const params = {
    customerOrderId: 7,
    logisticsMethods: LOGISTICS_METHODS.MERCHANT.value,
    devices: [{ customerOrderDeviceId: 1, num: 2 }],
    orderDevices: [{ customerOrderDeviceId: 1, orderDeviceNum: 2 }],
  }
  open(EnterCreate, params)
  const chooseAgain = () => act(async () => fireEvent.press(screen.getByText('商家配送')))
  const freight = await screen.findByPlaceholderText('请输入运费')
  expect(load).toHaveBeenCalledTimes(1)
  expect(freight).toHaveProp('value', '')
  await chooseAgain()
  expect(freight).toHaveProp('value', '450')
  fireEvent.changeText(freight, '500')
  await chooseAgain()
  expect(freight).toHaveProp('value', '500')
})

test.each([
  [undefined, '2026-12-31', '2027-01-01'],
  ['2026-12-30', '2026-12-30', '2026-12-30'],
])(
  'an entry left open overnight, for which %s was chosen, begins on %s, then on %s',
  async (chosen, before, after) => {
    jest.useFakeTimers({ now: new Date('2026-12-31T20:00:00') })
    const listen = jest.spyOn(AppState, 'addEventListener')
    const params = {
      devices: [{ skuName: 'XE215D', count: 1, entryDate: '2026-12-20' }],
      kept: { read: () => (chosen ? { deliveryDate: chosen } : undefined), keep: () => undefined },
    }
    open(EnterCreateExcavator, params)
    const day = () => screen.getByRole('button', { name: /^预计交付日期/ })
    await waitFor(() => expect(day()).toHaveAccessibleName(`预计交付日期：${before}`))
    jest.setSystemTime(new Date('2027-01-01T07:00:00'))
    const comeBack = () => act(() => listen.mock.calls.forEach(([, tell]) => tell('active')))
    comeBack()
    expect(day()).toHaveAccessibleName(`预计交付日期：${after}`)
    // The machines came yesterday: that is a choice now, and no proposal.
    jest.spyOn(Modal, 'pickDateTime').mockImplementation((options) => options?.onConfirm?.('2026-12-31'))
    await act(async () => fireEvent.press(day()))
    comeBack()
    expect(day()).toHaveAccessibleName('预计交付日期：2026-12-31')
  },
)
