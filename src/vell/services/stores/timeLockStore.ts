import { instant } from '../instant'

const LOCK_SECONDS = 300

let releasedAt = 0

const isLongAgo = (time: number) => Math.trunc((Date.now() - time) / 1000) > LOCK_SECONDS

/** Tells which lists and figures are stale, so that tabs don't load them anew each time they are opened. */
export const timeLockStore = {
  /** The user may have changed something that a tab shows: each loads anew when it is next looked at. */
  release: () => void (releasedAt = instant()),

  /** Whether the user may have changed something since then. */
  isBeforeChange: (askedAt: number) => askedAt <= releasedAt,

  /**
   * What was asked for up to then is stale: before the last change, or at all when that was more than five minutes ago.
   */
  staleUntil: (lastAskedAt: number) => Math.max(releasedAt, isLongAgo(lastAskedAt) ? lastAskedAt : 0),

  /** Whether an answer that was asked for then is stale. Not without a time: what has no answer yet loads by itself. */
  isLockRelease: (askedAt = 0) => askedAt > 0 && askedAt <= timeLockStore.staleUntil(askedAt),
}
