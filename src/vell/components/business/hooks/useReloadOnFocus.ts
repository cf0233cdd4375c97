import { useFocus } from '@/kit/hooks/useFocus'
import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'

type Stamp = keyof typeof timeLockStore.initialValue

/**
 * Keeps a list from going stale: `reload` runs when the screen comes into sight long after the last load, or after the
 * user has changed something. Without a stamp it never runs.
 */
export function useReloadOnFocus(stamp: Stamp | undefined, reload: () => void) {
  useFocus(() => {
    if (stamp && timeLockStore.isLockRelease(store.state[stamp])) reload()
  })
}
