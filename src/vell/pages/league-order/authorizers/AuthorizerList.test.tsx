import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { sendThrough } from '@/services/request/endpoint'
import { timeLockStore } from '@/services/stores/timeLockStore'
import AuthorizerList from './AuthorizerList'

const navigation = { isFocused: () => true, addListener: () => () => undefined, goBack: jest.fn() }

test('those in sight can be confirmed while the list, after a change, does not load anew', async () => {
  const toasts: string[] = []
  eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
  let isDown = false
  sendThrough(async () => {
    if (isDown) throw new Error('网络异常')
    return [{ id: 1, authorizerName: '钱多多', checkFlag: true }]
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
  timeLockStore.release()
  await act(async () => eventEmitter.emit('refresh:customer'))
  expect(toasts).toEqual(['网络异常'])
  await act(async () => fireEvent.press(screen.getByText('确认（已选1名）')))
  expect(callback).toHaveBeenCalledWith([expect.objectContaining({ id: 1, checked: true })])
  expect(navigation.goBack).toHaveBeenCalledTimes(1)
})
