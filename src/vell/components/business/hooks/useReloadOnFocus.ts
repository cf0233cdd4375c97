import { useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'

type Stamp = keyof typeof timeLockStore.initialValue

/**
 * Keeps a list from going stale: `reload` runs when the screen comes into sight long after the last load, or after the
 * user has changed something. Without a stamp it never runs.
 */
export function useReloadOnFocus(stamp: Stamp | undefined, reload: () => void) {
  // The stamp tells when an answer came, which may have been on its way before the change, or for another list.
  const askedAt = useRef(Infinity)
  useFocus(() => {
    const isChanged = timeLockStore.isReleasedSince(askedAt.current)
    const isStale = stamp && (isChanged || timeLockStore.isLockRelease(store.state[stamp]))
    if (isStale || askedAt.current === Infinity) askedAt.current = Date.now()
    if (isStale) reload()
  })
}
