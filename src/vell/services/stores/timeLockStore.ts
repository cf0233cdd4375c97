import { initialValues } from './state'

const LOCK_SECONDS = 300

let releasedAt = 0

/** Keeps the tabs from loading their lists and figures anew at every look. */
export const timeLockStore = {
  initialValue: initialValues.timeLock,

  /** The user may have changed something that a tab shows: each loads anew when it is next looked at. */
  release: () => void (releasedAt = Date.now()),

  /** Whether something that was loaded then may have been changed by the user since. */
  isReleasedSince: (time: number) => time <= releasedAt,

  /**
   * True when the list is stale: loaded before the last change, or more than five minutes ago. One that never loaded
   * loads by itself.
   */
  isLockRelease: (loadedAt?: number | null) =>
    Boolean(loadedAt) &&
    (loadedAt! <= releasedAt || Math.trunc((Date.now() - loadedAt!) / 1000) > LOCK_SECONDS),
}
