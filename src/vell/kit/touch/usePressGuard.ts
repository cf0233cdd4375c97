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

/** A press that counted: when the app heard of it, and when the screen showed what it has done, `Infinity` until then. */
type Press = { time: number; shownAt: number }

/** The last one, whichever button took it. */
let newestPress: Press | undefined

/**
 * Throttles a press handler: presses within `throttleTime` ms of the last one that counted do nothing. A text that is being
 * typed is handed to its form first, unless `keepsTyping`.
 */
export function usePressGuard(
  onPress: (() => unknown) | null | undefined,
  throttleTime: number,
  keepsTyping = false,
  repeat: Repeat = 'same',
) {
  const last = useRef<Press>({ time: -Infinity, shownAt: -Infinity })
  /** For the last press whose handler has run. */
  const noteShown = useRef<() => void>(undefined)
  const newest = useRef(onPress)
  useLayoutEffect(() => {
    newest.current = onPress
    noteShown.current?.()
  })
  return (event?: GestureResponderEvent) => {
    const touched = pressTime(event)
    const isTouch = !isBrowser && touched !== undefined
    const now = performance.now()
    const { time, shownAt } = last.current

    const isSoon = throttleTime > 0 && (touched ?? now) - time < throttleTime
    // A mouse tells by itself that two quick clicks are no double click.
    const isDouble = isSoon && !(isClick(event) && isSingleClick())
    // Who sees nothing happen on a busy phone presses again, and the app hears of both at once.
    const isRepeated = repeat !== 'counts' && isTouch && touched < shownAt
    const isOtherChoice = repeat === 'chosen again' && newestPress !== last.current
    if ((isDouble || isRepeated) && !isOtherChoice) return

    const isEarly = isTouch && isUndrawn(touched)
    const press = { time: now, shownAt: Infinity }
    last.current = newestPress = press
    noteInput()
    const run = () => {
      noteShown.current = () => void (press.shownAt = Math.min(press.shownAt, performance.now()))
      afterPaint(noteShown.current) // a press that changes nothing here causes no redraw
      void newest.current?.()
    }
    // A handler knows the values that it was drawn with: after the text is handed over, the next drawing's handler has to run.
    const start = () => (!keepsTyping && finishTyping() ? onceDrawn(run, true) : run())
    if (isEarly) onceDrawn(start)
    else start()
  }
}
