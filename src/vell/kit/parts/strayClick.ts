import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'

/** When the finger was there: what it has opened may keep the app busy until long after the next tap. */
export const pressTime = (event?: GestureResponderEvent) =>
  isBrowser && event ? event.timeStamp : performance.now()

/** Milliseconds between the two halves of a double click, at most. */
const doubleClick = 500

let last: { target: EventTarget; time: number } | undefined

/**
 * A browser changes screens at once: the second half of a double click then hits what lies under a screen that has
 * just closed, or the backdrop of a sheet that has just opened. Such a click was meant for what is gone. Who goes on
 * clicking means what he sees.
 */
export function isStrayClick(event?: GestureResponderEvent) {
  // The keyboard presses with the browser's own event, which wraps no other one.
  const click = event?.nativeEvent as { detail?: number } | undefined
  if (!isBrowser || !event || !click) return false
  const target = event.currentTarget as unknown as EventTarget
  const time = pressTime(event)
  const isSecond = (click.detail ?? 0) > 1 && last !== undefined && time - last.time < doubleClick
  if (isSecond && last?.target !== target) return true
  last = { target, time }
  return false
}
