import { useLayoutEffect, useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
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
  const run = () => void newest.current?.()
  // A handler reads what was drawn: the one that comes with the completed text has to run.
  const press = () => (!keepsTyping && finishTyping() ? onceDrawn(run) : run())
  return (event?: GestureResponderEvent) => {
    const touched = pressTime(event)
    const now = performance.now()
    const time = touched ?? now
    if (throttleTime && time - last.current < throttleTime && !(isClick(event) && isSingleClick())) return
    const isEarly = !isBrowser && touched !== undefined && isUndrawn(touched)
    last.current = now
    noteInput()
    if (isEarly) onceDrawn(press)
    else press()
  }
}
