import { Loading } from './overlays'

/**
 * Keeps the user from the form and from leaving it while something runs that he has started, however it ends. `run` may
 * change the text by what it is given. It may also ask him something: the overlay then waits for the answer.
 */
export async function underLoading<Result>(
  run: (update: (text: string) => void) => Promise<Result>,
  text?: string,
) {
  const release = Loading.hold({ text, isSending: true })
  try {
    return await run((newText) => Loading.update(release, newText))
  } finally {
    release()
  }
}
