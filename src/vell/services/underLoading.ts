import { Loading } from './overlays'

/** What runs under the overlay now. */
let running = 0

/** Keeps the overlay up while something runs that the user has started, however it ends. */
export async function underLoading<Result>(run: () => Promise<Result>, text?: string) {
  Loading.show({ text })
  running++
  try {
    return await run()
  } finally {
    running--
    Loading.hide()
  }
}

/**
 * Asks the user something in the midst of that: what he has started goes on under the overlay. A question may wait with
 * its screen under another one, whose own questions must not bring the overlay back.
 */
export async function uncovered<Answer>(ask: () => Promise<Answer>) {
  const isCovered = running > 0
  if (isCovered) running--
  Loading.hide()
  try {
    return await ask()
  } finally {
    if (isCovered) {
      running++
      Loading.show()
    }
  }
}
