import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'

let pressed: EventTarget | undefined

/**
 * A browser changes screens at once: the second half of a double click then hits what lies under a screen that has
 * just closed, or the backdrop of a sheet that has just opened. Such a click was meant for what is gone.
 */
export function isStrayClick(event?: GestureResponderEvent) {
  // The keyboard presses with the browser's own event, which wraps no other one.
  const click = event?.nativeEvent as { detail?: number } | undefined
  if (!isBrowser || !event || !click) return false
  const target = event.currentTarget as unknown as EventTarget
  if ((click.detail ?? 0) > 1 && pressed !== target) return true
  pressed = target
  return false
}
