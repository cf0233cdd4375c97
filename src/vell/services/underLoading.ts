import { Loading } from './overlays'

/** Keeps the overlay up while something runs, however it ends. */
export async function underLoading<Result>(run: () => Promise<Result>, text?: string) {
  Loading.show({ text })
  try {
    return await run()
  } finally {
    Loading.hide()
  }
}
