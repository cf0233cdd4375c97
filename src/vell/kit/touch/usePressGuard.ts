import { useLayoutEffect, useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { afterPaint } from '@/services/afterPaint'
import { isSingleClick } from './strayPress'
import { finishTyping } from '../typing/finishTyping'
import { isUndrawn, noteInput, onceDrawn } from './undrawn'

/**
 * When the finger pressed, by the clock of `performance.now()`: a busy app may hear of it much later. A press by keyboard or
 * screen reader has no time.
 */
const pressTime = (event?: GestureResponderEvent) =>
  isBrowser ? event?.timeStamp : event?.nativeEvent.timestamp

const isClick = (event?: GestureResponderEvent) =>
  isBrowser && !!event && Number((event.nativeEvent as unknown as UIEvent).detail) > 0

/** What becomes of a second press that was made before a busy phone has shown the first one. */
export type Repeat =
  /** It counts, as on the "+" beside a number. */
  | 'counts'
  /** It is ignored: the user meant one press, and a second would undo the first. */
  | 'same'
  /** It is ignored, too, unless another choice was pressed in between: then the last press is what the user means. */
  | 'chosen again'

/** The `last` of the button that was pressed last. */
let newestPress: unknown

/**
 * Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing, unless a mouse tells
 * that they are no double click. A text that is being typed is handed to its form first, unless `keepsTyping`.
 */
export function usePressGuard(
  onPress: (() => unknown) | null | undefined,
  throttleTime: number,
  keepsTyping = false,
  repeat: Repeat = 'same',
) {
  const last = useRef(-Infinity)
  /** When the screen showed what the last press has done; `Infinity` until then. */
  const shown = useRef(-Infinity)
  const hasRun = useRef(false)
  const newest = useRef(onPress)
  const noteShown = () => {
    if (hasRun.current) shown.current = performance.now()
    hasRun.current = false
  }
  useLayoutEffect(() => {
    newest.current = onPress
    noteShown()
  })
  const run = () => {
    hasRun.current = true
    afterPaint(noteShown) // a press that changes nothing here causes no redraw
    void newest.current?.()
  }
  // A handler knows the values that it was drawn with: after the text is handed over, the next drawing's handler has to run.
  const press = () => (!keepsTyping && finishTyping() ? onceDrawn(run, true) : run())
  return (event?: GestureResponderEvent) => {
    const touched = pressTime(event)
    const now = performance.now()
    const time = touched ?? now
    const isTouch = !isBrowser && touched !== undefined
    if (repeat !== 'chosen again' || newestPress === last) {
      if (throttleTime && time - last.current < throttleTime && !(isClick(event) && isSingleClick())) return
      if (repeat !== 'counts' && isTouch && touched < shown.current) return
    }
    const isEarly = isTouch && isUndrawn(touched)
    last.current = now
    newestPress = last
    shown.current = Infinity
    noteInput()
    if (isEarly) onceDrawn(press)
    else press()
  }
}
