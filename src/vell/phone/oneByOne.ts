/** Yields a way to run things one after the other, whatever becomes of each. */
export function oneByOne() {
  let last: Promise<unknown> = Promise.resolve()
  return function queue<Result>(run: () => Promise<Result>) {
    const result = last.then(run)
    last = result.catch(() => undefined)
    return result
  }
}
