import { sleep } from '@/phone/sleep'

export { sleep } from '@/phone/sleep'

/** Holds back a quick success until `ms` have passed, so that the user sees that something happens. Failures don't wait. */
export async function delayPromise<Result>(result: Promise<Result>, ms = 500) {
  const [value] = await Promise.all([result, sleep(ms)])
  return value
}

/** Calls the function once after that many milliseconds. */
export const delay = (ms: number, run: () => void) => void setTimeout(run, ms)
