import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import TransportForm from './TransportForm'

jest.mock('@/kit/Header', () => ({ Header: () => null })) // needs a navigator

const draftOf = (num: number) => ({
  deviceCustomerSellItemList: [{ deviceName: '直臂车', num }],
  logisticsMerchants: ['甲物流', '乙物流'].map((name, index) => ({ id: index + 1, name })),
})
const navigation = { goBack: jest.fn(), isFocused: () => true, addListener: () => () => undefined }

async function turn(...ways: ('increment' | 'decrement')[]) {
  await act(async () => fireEvent.press(screen.getByLabelText(/^物流公司：/)))
  for (const actionName of ways) {
    fireEvent(screen.getByLabelText('选项'), 'accessibilityAction', { nativeEvent: { actionName } })
  }
  await act(async () => fireEvent.press(screen.getByText('确定')))
}
const field = () => screen.getByPlaceholderText('在此输入运费')

const show = () =>
  render(
    <NavigationContext value={navigation as never}>
      <TransportForm
        navigation={navigation as never}
        route={{ key: 'a', name: '/transport/form', params: {} }}
      />
      <OverlayHost />
    </NavigationContext>,
  )

test('a lost estimate leaves no freight of another company or of other machines', async () => {
  const load = jest.spyOn(Apis.transport, 'expressOrderSubmitPageRender').mockResolvedValue(draftOf(5))
  const estimate = jest.spyOn(Apis.transport, 'freightEstimate')
  const answer = (sum: number) => estimate.mockResolvedValueOnce({ freight: sum, strategies: [{ num: 1 }] })
  const lose = () => estimate.mockRejectedValueOnce(new Error('网络拥堵'))
  show()
  await screen.findByText('x5')

  answer(380)
  await turn('increment')
  expect(field()).toHaveProp('value', '380')
  lose()
  await turn('increment')
  expect(field()).toHaveProp('value', '')
  answer(410)
  await turn()
  expect(field()).toHaveProp('value', '410')
  fireEvent.changeText(field(), '400')
  await turn()
  expect(field()).toHaveProp('value', '400')
  estimate.mockResolvedValueOnce({ strategies: [] })
  await turn('decrement')
  expect(field()).toHaveProp('value', '400')
  expect(field()).toBeEnabled()

  load.mockResolvedValue(draftOf(2))
  lose()
  await act(async () => void eventEmitter.emit('change:records'))
  await screen.findByText('x2')
  expect(field()).toHaveProp('value', '')
})

test('a company that is offered no more is chosen no more, and leaves no freight to the next one', async () => {
  const { logisticsMerchants, ...draft } = draftOf(5)
  const load = jest.spyOn(Apis.transport, 'expressOrderSubmitPageRender')
  load.mockResolvedValue({ ...draft, logisticsMerchants })
  const estimate = jest.spyOn(Apis.transport, 'freightEstimate')
  estimate.mockResolvedValueOnce({ freight: 380, strategies: [{ num: 1 }] })
  show()
  await screen.findByText('x5')
  await turn('increment')
  expect(screen.getByLabelText('物流公司：甲物流')).toBeTruthy()
  load.mockResolvedValue({ ...draftOf(2), logisticsMerchants: logisticsMerchants.slice(1) })
  await act(async () => void eventEmitter.emit('change:records'))
  expect(screen.getByLabelText('物流公司：请选择')).toBeTruthy()
  expect(screen.getByRole('button', { name: '确认提交' })).toBeDisabled()
  estimate.mockResolvedValueOnce(null)
  await turn('increment')
  expect(screen.getByLabelText('物流公司：乙物流')).toBeTruthy()
  expect(field()).toHaveProp('value', '')
})

test('an estimate that is lost once the user has left says nothing over the next screen', async () => {
  jest.spyOn(Apis.transport, 'expressOrderSubmitPageRender').mockResolvedValue(draftOf(5))
  const estimate = jest.spyOn(Apis.transport, 'freightEstimate')
  const told = jest.fn()
  eventEmitter.addListener('toast', told)
  show()
  await screen.findByText('x5')
  for (const isFocused of [true, false]) {
    let lose = () => {}
    estimate.mockReturnValueOnce(new Promise((_, reject) => (lose = () => reject(new Error('网络拥堵')))))
    await turn('increment')
    navigation.isFocused = () => isFocused
    await act(async () => lose())
  }
  expect(told).toHaveBeenCalledTimes(1)
})
