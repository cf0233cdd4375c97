import { BackHandler } from 'react-native'
import { onBackPress } from '.'

test('a press made before a busy app has heard of the last one repeats that', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  const leave = jest.fn(() => true)
  onBackPress(leave)
  onBackPress(() => false) // a hint that lets each press through
  const listeners = listen.mock.calls.map(([, listener]) => listener as (press: object) => boolean).reverse()
  const press = (timeStamp: number) => {
    const event = { timeStamp }
    return listeners.some((listener) => listener(event))
  }
  const time = performance.now()
  expect([press(time - 800), press(time - 400), press(time - 100)]).toEqual([true, true, true])
  expect(leave).toHaveBeenCalledTimes(1)
  press(performance.now())
  expect(leave).toHaveBeenCalledTimes(2)
})
