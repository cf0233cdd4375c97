import { useLayoutEffect, useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { afterPaint } from '@/services/afterPaint'
import { isSingleClick } from './strayPress'
import { finishTyping } from './typing'
import { isUndrawn, noteInput, onceDrawn } from './undrawn'

/** When the finger pressed, which may be long before a busy app gets to hear of it. Keys and readers don't tell. */
const pressTime = (event?: GestureResponderEvent) =>
  isBrowser ? event?.timeStamp : event?.nativeEvent.timestamp

const isClick = (event?: GestureResponderEvent) =>
  isBrowser && !!event && Number((event.nativeEvent as unknown as UIEvent).detail) > 0

/**
 * Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing, unless a mouse tells
 * that they are no double click. What is being typed elsewhere counts first, unless `keepsTyping`. Who presses again
 * before a busy phone has shown the first press means the same one, unless `countsAll`.
 */
export function usePressGuard(
  onPress: (() => unknown) | null | undefined,
  throttleTime: number,
  keepsTyping = false,
  countsAll = false,
) {
  const last = useRef(-Infinity)
  /** When the last press had been drawn; `Infinity` until then. */
  const drawn = useRef(-Infinity)
  const newest = useRef(onPress)
  useLayoutEffect(() => void (newest.current = onPress))
  const run = () => {
    afterPaint(() => void (drawn.current = performance.now()))
    void newest.current?.()
  }
  // A handler reads what was drawn: the one that comes with the completed text has to run.
  const press = () => (!keepsTyping && finishTyping() ? onceDrawn(run) : run())
  return (event?: GestureResponderEvent) => {
    const touched = pressTime(event)
    const now = performance.now()
    const time = touched ?? now
    if (throttleTime && time - last.current < throttleTime && !(isClick(event) && isSingleClick())) return
    const isTouch = !isBrowser && touched !== undefined
    if (!countsAll && isTouch && touched < drawn.current) return
    const isEarly = isTouch && isUndrawn(touched)
    last.current = now
    drawn.current = Infinity
    noteInput()
    if (isEarly) onceDrawn(press)
    else press()
  }
}
