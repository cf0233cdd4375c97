import { wantsLessMotion } from './lessMotion'

/** Where and when a press began, in milliseconds since the app's start. */
export type Press = { time: number; x: number; y: number }

/** Milliseconds that a screen or sheet takes to come or go. */
const movement = 260

/** The second tap of a hurried thumb follows within half a second, about where the first one was. */
const doubleTap = { time: 500, reach: 48 }

let lastChange = -Infinity
let lastMeant: Press | undefined

/** A screen or an overlay has come or gone. */
export const noteChange = () => void (lastChange = Math.max(lastChange, performance.now()))

/** Something has come unasked, and where the next press may go: it has to be seen first. */
export function noteSurprise() {
  lastChange = performance.now() + 250
  lastMeant = undefined // no press has brought it
}

/** What has come since the press began has nothing to do with it. */
export const isOlderThanView = ({ time }: Press) => time < lastChange

/**
 * Whether a press was meant for what was there before. Nothing is pressed while a screen or a sheet is moving, nor by
 * the second half of the double tap that has brought it.
 */
export function isStray(press: Press) {
  const age = press.time - lastChange
  const isSecond =
    lastMeant !== undefined &&
    isOlderThanView(lastMeant) &&
    Math.hypot(press.x - lastMeant.x, press.y - lastMeant.y) < doubleTap.reach
  if (age < (wantsLessMotion() ? 0 : movement) || (isSecond && age < doubleTap.time)) return true
  lastMeant = press
  return false
}
