let latest = 0

/**
 * The time in milliseconds, yet never the same twice: it tells whether something was asked for before a change or after
 * it, also within one millisecond.
 */
export const instant = () => (latest = Math.max(latest + 0.001, Date.now()))

/** Whether less than `pause` has passed since `time` by the phone's clock. A time to come means that it was set back. */
export function isRecent(time: number, pause: number) {
  const passed = Date.now() - time
  return passed >= 0 && passed < pause
}
