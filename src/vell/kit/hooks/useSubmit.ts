import { useState } from 'react'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'
import { showFailure, Toast } from '@/services/overlays'
import { isLoginEnded } from '@/services/request/failure'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { underLoading } from '@/services/underLoading'
import { useIsMounted } from './useIsMounted'
import { useSingleFlight } from './useSingleFlight'

type Options<Result, Args extends unknown[]> = {
  /**
   * Runs first, without the overlay. A text stops with that toast, a rejection as a failure does. If its form is gone by
   * then, nothing is sent.
   */
  validate?: (...args: Args) => unknown
  loadingText?: string
  success?: string | ((result: Result) => string | undefined)
  /** Emitted after the sending, also when it failed: what shows the changed records (`reloadOn`) loads them anew. */
  events?: Signal[]
  /** Loads anew what the sender's own screen shows of the record, also after a failure. */
  renew?: (isDone: boolean) => unknown
  /** The way out, once the server has done it: go back, open the next screen. */
  onDone?: (result: Result) => void
  /** Takes the place of the toast, unless the login has ended. */
  onFail?: (error: unknown) => void
}

/**
 * Sends once, however often the button is pressed (single flight): checks, overlay, toast, events, way out. No
 * optimistic update: only the server's success counts as one; a failure shows the server's words and leaves everything
 * as it was typed. A button calls `() => submit(data)`: given `submit` itself, it would hand over its press event as
 * the data. It yields true when the server has done it: a sheet that sends (`onSubmit`) closes by that.
 */
export function useSubmit<Result, Args extends unknown[]>(
  send: (...args: Args) => Promise<Result>,
  options: Options<NoInfer<Result>, [...NoInfer<Args>]> = {},
) {
  const { validate, loadingText, success, events = [], renew, onDone, onFail = showFailure } = options
  const tell = (isDone: boolean) => {
    // The tabs load anew when they are next looked at, unless this has only read something.
    if (success || events.length || renew) timeLockStore.markAllStale()
    for (const name of events) eventEmitter.emit(name)
    renew?.(isDone)
  }
  const guarded = useSingleFlight((error) => (isLoginEnded(error) ? showFailure : onFail)(error))
  const isMounted = useIsMounted()
  const [isSending, setIsSending] = useState(false)

  const check = async (args: Args) => {
    const complaint = await validate?.(...args)
    if (typeof complaint === 'string' && complaint) throw new Error(complaint)
  }

  const finish = (result: Result) => {
    Toast.show(typeof success === 'function' ? success(result) : success)
    tell(true)
    onDone?.(result)
  }

  const submit = async (...args: Args) => {
    let result: { value: Result } | undefined
    const isSent = await guarded(async () => {
      await check(args)
      if (validate && !isMounted()) return false
      setIsSending(true)
      const sent = underLoading(() => send(...args), loadingText).catch((error: unknown) => {
        // The record may have changed on the server, or the change was made and only the answer got lost.
        if (!isLoginEnded(error)) tell(false)
        throw error
      })
      result = { value: await sent.finally(() => setIsSending(false)) }
      return true
    })
    // Outside the guard: what fails after the sending must not let it be sent again.
    if (isSent && result) finish(result.value)
    return isSent
  }

  return { submit, isSending }
}
