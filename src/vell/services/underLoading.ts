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

/** Asks the user something in the midst of that: what he has started goes on under the overlay. */
export async function uncovered<Answer>(ask: () => Promise<Answer>) {
  Loading.hide()
  try {
    return await ask()
  } finally {
    if (running) Loading.show()
  }
}
