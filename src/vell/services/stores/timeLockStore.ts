import { initialValues } from './state'

const LOCK_SECONDS = 300

/** Keeps the tabs from loading their lists anew at every look. */
export const timeLockStore = {
  initialValue: initialValues.timeLock,

  /** True when the list is stale: loaded more than five minutes ago. One that never loaded loads by itself. */
  isLockRelease: (loadedAt?: number | null) =>
    Boolean(loadedAt) && Math.trunc((Date.now() - (loadedAt ?? 0)) / 1000) > LOCK_SECONDS,
}
