import { Dimensions, type GestureResponderEvent } from 'react-native'
import { tabTouches } from './strips'

const at = (pageX: number) => {
  const stopPropagation = jest.fn()
  const nativeEvent = { pageX, touches: [{ pageX }] }
  return { nativeEvent, stopPropagation } as unknown as GestureResponderEvent
}

test("where an iPhone's own swipe leads back, tabs wait for it; from elsewhere they turn at once", () => {
  const { width } = Dimensions.get('window')
  const waits = ([start, x]: [number, number]) => {
    tabTouches.onTouchStart(at(start))
    const move = at(x)
    tabTouches.onMoveShouldSetResponderCapture(move)
    return jest.mocked(move.stopPropagation).mock.calls.length > 0
  }
  const moves: [number, number][] = [
    [40, 55], // `gestureResponseDistance`
    [40, 85],
    [60, 75],
    [width - 10, width - 25],
  ]
  expect(moves.map(waits)).toEqual([true, false, false, false])
})
