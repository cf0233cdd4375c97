import { Loading } from './overlays'

/** Keeps the overlay up while something runs that the user has started, however it ends. */
export async function underLoading<Result>(run: () => Promise<Result>, text?: string) {
  Loading.show({ text })
  try {
    return await run()
  } finally {
    Loading.hide()
  }
}

/** Asks the user something in the midst of that, and only there: what he has started goes on under the overlay. */
export async function uncovered<Answer>(ask: () => Promise<Answer>) {
  Loading.hide()
  try {
    return await ask()
  } finally {
    Loading.show()
  }
}
