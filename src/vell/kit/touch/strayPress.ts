import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { useIsStillFocused } from '../hooks/useFocus'

/** Where and when something was pressed; `time` in milliseconds since the app's start. */
export type Press = {
  time: number
  x: number
  y: number
  /** Of a mouse: which click of a double click it is, by the time and distance that its user has set in his system. */
  mouseClick?: number
}

/** No system says what a double tap of fingers is: here its taps are at most so many ms and points apart. */
const doubleTap = { time: 600, distance: 30 }

/** Nobody sees something new and presses it within so many milliseconds. */
export const reaction = 250

let before: Press | undefined
let last: Press | undefined
/** When the newest press repeats others: the time of the first one. */
let began = 0

export function notePress(press: Press) {
  before = last
  last = press
  if (!isRepeated()) began = press.time
}

/** When a web page in a frame last told the app something: presses in there are heard by nobody else. */
let frameTold = -Infinity
export const noteFrameMessage = (time: number) => void (frameTold = time)

/** Whether the newest press may be the second half of a double tap or click. */
export function isRepeated() {
  if (!last || !before) return false
  if (last.mouseClick) return last.mouseClick > 1
  return (
    !before.mouseClick &&
    last.time - before.time <= doubleTap.time &&
    Math.hypot(last.x - before.x, last.y - before.y) <= doubleTap.distance
  )
}

/** Whether the newest press is known to repeat none. */
export const isSingleClick = () => last?.mouseClick === 1

type Area = { left: number; right: number; top: number; bottom: number }

const everywhere = (): Area => ({ left: -Infinity, right: Infinity, top: -Infinity, bottom: Infinity })

type Change = {
  time: number
  areaOf: () => Area | undefined
  /** When a frame had told something before: a page that closes goes on telling while it moves out. */
  told: number
}
let changes: Change[] = []

/** Tells that something new shows in an area, or on the whole screen. */
export function noteChange(areaOf: Change['areaOf'] = everywhere) {
  const change = { time: performance.now(), areaOf, told: frameTold }
  // A busy phone hands over presses late: they are compared with earlier changes, too.
  changes = areaOf === everywhere ? [change] : [...changes.slice(-20), change]
}

/**
 * The newest press counts, unless it repeats the one before, or one in a frame, and has met something that has just come:
 * then it was meant for what stood there before.
 */
export const isStray = () =>
  changes.some(({ time, areaOf, told }) => {
    if (!last || last.time >= time + reaction) return false
    // What was there before the first press is what the user means.
    const repeatsOwn = isRepeated() && time >= began
    // Who has pressed something else since then is done with the frame.
    const isDone = before && before.time > told && !isRepeated()
    const repeatsFrames = !last.mouseClick && !isDone && last.time - told <= doubleTap.time
    const area = repeatsOwn || repeatsFrames ? areaOf() : undefined
    return area && last.x >= area.left && last.x <= area.right && last.y >= area.top && last.y <= area.bottom
  })

/** React Native's views have this method too, though its types don't name it; one that was never drawn lacks it. */
const areaOf = (view: View | null) =>
  (view as Partial<Pick<Element, 'getBoundingClientRect'>> | null)?.getBoundingClientRect?.()

/** Tells that a view goes, and what lay under it shows. */
export function noteUncovered(view: View | null) {
  const area = areaOf(view)
  noteChange(() => area)
}

/** The `ref` of a view that comes or goes while its screen stays: around it everything goes on taking presses. */
export function useNoteChange() {
  const view = useRef<View>(null)
  const isStillFocused = useIsStillFocused()
  /** A screen that is covered changes nothing under the finger. */
  const note = useEffectEvent((tell: () => void) => {
    if (isStillFocused()) tell()
  })
  useLayoutEffect(() => {
    const shown = view.current
    note(() => noteChange(() => areaOf(shown)))
    return () => note(() => noteUncovered(shown))
  }, [])
  return view
}

/** For a button that takes out what it belongs to: the next one moves under the finger, as far as the button reaches. */
export function useNoteRemoval() {
  const isStillFocused = useIsStillFocused()
  const note = useEffectEvent(() => {
    if (isStillFocused()) noteChange()
  })
  useLayoutEffect(() => () => note(), [])
}
