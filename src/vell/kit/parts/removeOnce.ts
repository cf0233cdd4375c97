/** A double tap of an unhurried thumb. */
const doubleTap = 500
let last = -Infinity

/** What follows moves under the finger as soon as something is gone: the second half of a double tap spares it. */
export const removeOnce = (remove?: (() => unknown) | null) => () => {
  const now = performance.now()
  if (now - last < doubleTap) return
  last = now
  remove?.()
}
