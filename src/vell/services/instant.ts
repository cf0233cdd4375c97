let latest = 0

/**
 * The time in milliseconds, yet never the same twice: it tells whether something was asked for before a change or after
 * it, also within one millisecond.
 */
export const instant = () => (latest = Math.max(latest + 0.001, Date.now()))
