import { useRef } from 'react'
import { showFailure } from '@/services/overlays'

// A screen that is sliding away still takes taps.
const leavingTime = 500

/** Runs one action at a time, from the first tap on, and toasts its failure. */
export function useGuarded() {
  const isBusy = useRef(false)
  return async (action: () => unknown) => {
    if (isBusy.current) return
    isBusy.current = true
    const release = () => void (isBusy.current = false)
    try {
      await action()
      setTimeout(release, leavingTime)
    } catch (error) {
      release()
      showFailure(error)
    }
  }
}
