import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'

let pressed: EventTarget | undefined

/**
 * A browser changes screens at once: the second half of a double click then hits what lies under a screen that has
 * just closed, or the backdrop of a sheet that has just opened. Such a click was meant for what is gone.
 */
export function isStrayClick(event?: GestureResponderEvent) {
  if (!isBrowser || !event) return false
  const target = event.currentTarget as unknown as EventTarget
  const { detail = 0 } = event.nativeEvent as { detail?: number }
  if (detail > 1 && pressed !== target) return true
  pressed = target
  return false
}
