import type { GestureResponderEvent } from 'react-native'
import { isStray } from './strayPress'

/** Of a view that takes stray touches before anything in it does. Lists under such a touch scroll all the same. */
export const strayTouches = {
  onStartShouldSetResponderCapture: ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) =>
    isStray({ time: performance.now(), x, y }),
}
