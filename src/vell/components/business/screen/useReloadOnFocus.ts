import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { useFocus } from '@/kit/hooks/useFocus'

/** Keeps a list fresh: `reload` runs when the screen comes into sight long after the list's last load. */
export function useReloadOnFocus(stamp: keyof typeof timeLockStore.initialValue, reload: () => void) {
  useFocus(() => {
    if (timeLockStore.isLockRelease(store.state[stamp])) reload()
  })
}
