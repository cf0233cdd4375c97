import { useRef, useState } from 'react'
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'
import { showFailure, Toast } from '@/services/overlays'
import { isLostCall, isRefused, RequestFailure } from '@/services/request/failure'
import { underLoading } from '@/services/underLoading'
import { useGuarded } from './useGuarded'

type Options<Result, Args extends unknown[]> = {
  /** Runs first, without the overlay. A text stops with that toast, a rejection as a failure does. */
  validate?: (...args: Args) => unknown
  loadingText?: string
  success?: string | ((result: Result) => string | undefined)
  /** Who shows what this changes loads anew; also after a refusal, since somebody else has moved the record on. */
  events?: Signal[]
  /** The way out: go back, open the next screen. */
  onDone?: (result: Result) => void
  /** Takes the place of the toast. */
  onFail?: (error: unknown) => void
  /** The form looks for what a lost try has left before it sends again: a refusal speaks of the new try alone. */
  findsLost?: boolean
}

/** "Can't be done in this state" alone would keep the user trying. A refusal without words stays silent. */
function explained(error: unknown) {
  if (!(error instanceof RequestFailure) || !error.message) return error
  const { message, code, data, response } = error
  return new RequestFailure(`${message}（上次提交可能已成功）`, code, data, response)
}

/**
 * Sends once, however often the button is pressed: checks, overlay, toast, events, way out. A button calls
 * `() => submit(data)`: given `submit` itself, it would hand over its press event as the data.
 */
export function useSubmit<Result, Args extends unknown[]>(
  send: (...args: Args) => Promise<Result>,
  options: Options<NoInfer<Result>, [...NoInfer<Args>]> = {},
) {
  const { validate, loadingText, success, events = [], onDone, onFail = showFailure, findsLost } = options
  const tell = () => events.forEach((name) => eventEmitter.emit(name))
  const isLost = useRef(false)
  const guarded = useGuarded((error) => {
    // The try whose answer got lost may have done it, and this one is refused for that.
    onFail(isLost.current && isRefused(error) && !findsLost ? explained(error) : error)
    if (isLostCall(error)) isLost.current = true
    if (isRefused(error)) tell()
  })
  const [isSending, setIsSending] = useState(false)

  const check = async (args: Args) => {
    const complaint = await validate?.(...args)
    if (typeof complaint === 'string' && complaint) throw new Error(complaint)
  }

  const finish = (result: Result) => {
    isLost.current = false
    Toast.show(typeof success === 'function' ? success(result) : success)
    tell()
    onDone?.(result)
  }

  const submit = async (...args: Args) => {
    let result: { value: Result } | undefined
    const isSent = await guarded(async () => {
      await check(args)
      setIsSending(true)
      const sent = underLoading(() => send(...args), loadingText)
      result = { value: await sent.finally(() => setIsSending(false)) }
    })
    // Outside the guard: what fails after the sending must not let it be sent again.
    if (isSent && result) finish(result.value)
  }

  return { submit, isSending }
}
