import { instant } from '../instant'

const LOCK_SECONDS = 300

let changedAt = 0

const isLongAgo = (time: number) => Math.trunc((Date.now() - time) / 1000) > LOCK_SECONDS

/** Tells which lists and figures are stale, so that tabs don't load them anew each time they are opened. */
export const timeLockStore = {
  /** After a change by the user: each tab loads anew when it is next opened. */
  markAllStale: () => void (changedAt = instant()),

  /** Whether the user may have changed something since then. */
  isBeforeChange: (askedAt: number) => askedAt <= changedAt,

  /** What was asked for up to that time is stale: up to the last change, or all of it when it is older than five minutes. */
  staleUntil: (lastAskedAt: number) => Math.max(changedAt, isLongAgo(lastAskedAt) ? lastAskedAt : 0),

  /** Whether what was asked for then is stale. False without a time: what was never loaded loads by itself. */
  isLockRelease: (askedAt = 0) => askedAt > 0 && askedAt <= timeLockStore.staleUntil(askedAt),
}
