import { useFocus } from '@/kit/hooks/useFocus'
import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'

type Stamps = typeof timeLockStore.initialValue
type Stamp = keyof Stamps

/** A list has changed that is out of sight: it loads anew as soon as it is looked at, if it has loaded at all. */
export function reloadWhenSeen(stamp: Stamp) {
  const longAgo: Partial<Stamps> = { [stamp]: 1 }
  if (store.state[stamp]) store.setState(longAgo)
}

/**
 * Keeps a list from going stale: `reload` runs when the screen comes into sight long after the last load. Without a
 * stamp it never runs.
 */
export function useReloadOnFocus(stamp: Stamp | undefined, reload: () => void) {
  useFocus(() => {
    if (stamp && timeLockStore.isLockRelease(store.state[stamp])) reload()
  })
}
