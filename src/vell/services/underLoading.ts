import { Loading } from './overlays'
import { timeLockStore } from './stores/timeLockStore'

/** Keeps the overlay up while something runs that the user has started, however it ends. */
export async function underLoading<Result>(run: () => Promise<Result>, text?: string) {
  Loading.show({ text })
  try {
    return await run()
  } finally {
    Loading.hide()
    timeLockStore.release()
  }
}
