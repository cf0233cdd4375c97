import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'

/** When the finger pressed, which may be long before a busy app gets to hear of it. */
export const pressTime = (event?: GestureResponderEvent) =>
  isBrowser && event ? event.timeStamp : performance.now()

/** Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing. */
export function usePressGuard(onPress: (() => unknown) | null | undefined, throttleTime: number) {
  const last = useRef(-Infinity)
  return (time = performance.now()) => {
    if (time - last.current < throttleTime) return
    last.current = time
    onPress?.()
  }
}
