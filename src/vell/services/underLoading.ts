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

/** For a question in the midst of that: takes the overlay away until the user has answered. */
export async function uncovered<Answer>(ask: () => Promise<Answer>) {
  Loading.hide()
  try {
    return await ask()
  } finally {
    Loading.show()
  }
}
