import type { GestureResponderEvent, NativeTouchEvent } from 'react-native'

type Touches = { changedTouches: NativeTouchEvent[]; targetTouches?: NativeTouchEvent[] }

/** The fingers on the touched view: an iPhone's event also names those that land or move elsewhere in the same moment. */
export function touchesOn({ nativeEvent }: GestureResponderEvent) {
  const { changedTouches, targetTouches = changedTouches }: Touches = nativeEvent
  return targetTouches
}
