import { useRef } from 'react'
import { showFailure } from '@/services/overlays'

// A screen that is sliding away still takes taps.
const leavingTime = 500

/** Runs one action at a time, from the first tap on. Yields true when it was done; a failure is toasted. */
export function useGuarded(onFail: (error: unknown) => void = showFailure) {
  const isBusy = useRef(false)
  return async (action: () => unknown) => {
    if (isBusy.current) return false
    isBusy.current = true
    const release = () => void (isBusy.current = false)
    try {
      await action()
    } catch (error) {
      release()
      onFail(error)
      return false
    }
    setTimeout(release, leavingTime)
    return true
  }
}
