export const delay = (ms?: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** Holds a quick success until `ms` have passed, so that the user sees the action happen; a failure passes at once. */
export async function delayPromise<Result>(result: Promise<Result>, ms = 500) {
  const [value] = await Promise.all([result, delay(ms)])
  return value
}
