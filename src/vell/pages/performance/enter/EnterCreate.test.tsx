import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { LOGISTICS_METHODS } from '@/services/constants'
import { sendThrough } from '@/services/request/endpoint'
import EnterCreate from './EnterCreate'

jest.mock('@/kit/Header', () => ({ Header: () => null })) // needs a navigator

const navigation = { isFocused: () => true, addListener: () => () => undefined }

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
  render(
    <NavigationContext value={navigation as never}>
      <EnterCreate
        navigation={navigation as never}
        route={{ key: 'a', name: '/performance/enter', params }}
      />
    </NavigationContext>,
  )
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
