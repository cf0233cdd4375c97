import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { useFocus } from '@/kit/hooks/useFocus'

/**
 * Keeps a list fresh: `reload` runs when the screen comes into sight long after the list's last load. Without a stamp
 * it stays as it is.
 */
export function useReloadOnFocus(
  stamp: keyof typeof timeLockStore.initialValue | undefined,
  reload: () => void,
) {
  useFocus(() => {
    if (stamp && timeLockStore.isLockRelease(store.state[stamp])) reload()
  })
}
