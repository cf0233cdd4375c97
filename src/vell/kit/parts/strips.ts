import type { GestureResponderEvent } from 'react-native'

let onStrip: object | undefined
let isStripTouched = false

/** Of what itself scrolls sideways: a swipe there turns none of the tabs around it. */
export const stripTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (onStrip = nativeEvent),
}

/** Of the view around tabs, which take a swipe before anything in them does. */
export const tabTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (isStripTouched = nativeEvent === onStrip),
  onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
    if (isStripTouched) event.stopPropagation()
    return false
  },
}
