import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { isSingleClick } from './strayPress'

/** When the finger pressed, which may be long before a busy app gets to hear of it. */
const pressTime = (event?: GestureResponderEvent) =>
  isBrowser && event ? event.timeStamp : performance.now()

const isClick = (event?: GestureResponderEvent) =>
  isBrowser && !!event && Number((event.nativeEvent as unknown as UIEvent).detail) > 0

/**
 * Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing, unless a mouse tells
 * that they are no double click.
 */
export function usePressGuard(onPress: (() => unknown) | null | undefined, throttleTime: number) {
  const last = useRef(-Infinity)
  return (event?: GestureResponderEvent) => {
    const time = pressTime(event)
    if (time - last.current < throttleTime && !(isClick(event) && isSingleClick())) return
    last.current = time
    onPress?.()
  }
}
