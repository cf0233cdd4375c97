import { useLayoutEffect, useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { afterPaint } from '@/services/afterPaint'
import { isSingleClick } from './strayPress'
import { finishTyping } from './typing'

/** When the finger pressed, which may be long before a busy app gets to hear of it. */
const pressTime = (event?: GestureResponderEvent) =>
  isBrowser && event ? event.timeStamp : performance.now()

const isClick = (event?: GestureResponderEvent) =>
  isBrowser && !!event && Number((event.nativeEvent as unknown as UIEvent).detail) > 0

/**
 * Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing, unless a mouse tells
 * that they are no double click. What is being typed elsewhere counts first, unless `keepsTyping`.
 */
export function usePressGuard(
  onPress: (() => unknown) | null | undefined,
  throttleTime: number,
  keepsTyping = false,
) {
  const last = useRef(-Infinity)
  const newest = useRef(onPress)
  useLayoutEffect(() => void (newest.current = onPress))
  return (event?: GestureResponderEvent) => {
    const time = pressTime(event)
    if (time - last.current < throttleTime && !(isClick(event) && isSingleClick())) return
    last.current = time
    // The handler reads what was drawn: the one that comes with the completed text has to run.
    if (!keepsTyping && finishTyping()) afterPaint(() => void newest.current?.())
    else onPress?.()
  }
}
