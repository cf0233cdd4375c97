import type { GestureResponderEvent } from 'react-native'
import { isStray, notePress } from './strayPress'

/** Of a view that takes stray touches before anything in it does. Lists under such a touch scroll all the same. */
export const strayTouches = {
  onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
    const { timestamp: time, pageX: x, pageY: y } = nativeEvent
    notePress({ time, x, y })
    return isStray()
  },
}
