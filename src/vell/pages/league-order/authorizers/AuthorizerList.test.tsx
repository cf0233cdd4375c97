import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { sendThrough } from '@/services/request/endpoint'
import { timeLockStore } from '@/services/stores/timeLockStore'
import AuthorizerList from './AuthorizerList'

const navigation = { isFocused: () => true, addListener: () => () => undefined, goBack: jest.fn() }

test('while the list, after a change, does not load anew, those in sight can be confirmed, or it is asked for again', async () => {
  const toasts: string[] = []
  eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
  let isDown = false
  const names = ['钱多多']
  sendThrough(async () => {
    if (isDown) throw new Error('网络异常')
    return names.map((name) => ({ id: name, authorizerName: name, checkFlag: true }))
  })
  const callback = jest.fn()
  render(
    <NavigationContext value={navigation as never}>
      <AuthorizerList
        navigation={navigation as never}
        route={{ params: { customerId: 5, callback } } as never}
      />
    </NavigationContext>,
  )
  fireEvent.press(await screen.findByRole('checkbox', { name: '钱多多' }))

  isDown = true
  names.push('李静')
  timeLockStore.markAllStale()
  await act(async () => eventEmitter.emit('refresh:customer'))
  expect(toasts).toEqual(['网络异常'])
  await act(async () => fireEvent.press(screen.getByText('确认（已选1名）')))
  expect(callback).toHaveBeenCalledWith([
    expect.objectContaining({ authorizerName: '钱多多', checked: true }),
  ])
  expect(navigation.goBack).toHaveBeenCalledTimes(1)

  isDown = false
  fireEvent.press(screen.getByText('加载失败，点击重试'))
  expect(await screen.findByRole('checkbox', { name: '李静' })).toBeTruthy()
  expect(screen.queryByText('加载失败，点击重试')).toBeNull()
})
