import { useRef } from 'react'
import { showFailure } from '@/services/overlays'
import { useIsStillFocused } from './useFocus'

// Milliseconds. An action may close its screen, which still takes taps while it slides away.
const leavingTime = 500

/**
 * Single flight: runs one action at a time, from the first tap on. Yields true when it was done; a failure is toasted
 * to who is still there. An action that yields false, as `submit` does, has told of its failure itself.
 */
export function useSingleFlight(onFail?: (error: unknown) => void) {
  const isStillFocused = useIsStillFocused()
  const isBusy = useRef(false)
  return async (action: () => unknown) => {
    if (isBusy.current) return false
    isBusy.current = true
    const release = () => void (isBusy.current = false)
    // A scanner or search may start the action of a screen beneath it: then a failure shows although that is covered.
    const beganHere = isStillFocused()
    try {
      if ((await action()) === false) {
        release()
        return false
      }
    } catch (error) {
      release()
      if (onFail) onFail(error)
      else if (!beganHere || isStillFocused()) showFailure(error)
      return false
    }
    setTimeout(release, leavingTime)
    return true
  }
}
