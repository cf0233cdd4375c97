import { useRef, useState } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'
import { Loading, showFailure, Toast } from '@/services/overlays'

type Options<Result, Args extends unknown[]> = {
  /** Runs first, without the overlay. A text stops with that toast, a rejection as any failure does. */
  validate?: (...args: Args) => unknown
  loadingText?: string
  success?: string | ((result: Result) => string | undefined)
  events?: EventName[]
  /** The way out: go back, open the next screen. */
  onDone?: (result: Result) => void
  /** Takes the place of the toast. */
  onFail?: (error: unknown) => void
}

// A screen that is sliding away still takes taps.
const leavingTime = 500

/** Sends once, however often the button is pressed: checks, overlay, toast, events, way out. */
export function useSubmit<Result, Args extends unknown[]>(
  send: (...args: Args) => Promise<Result>,
  options: Options<NoInfer<Result>, [...NoInfer<Args>]> = {},
) {
  const { validate, loadingText, success, events = [], onDone, onFail = showFailure } = options
  const isBusy = useRef(false)
  const [isSending, setIsSending] = useState(false)

  const sendCovered = async (args: Args) => {
    Loading.show({ text: loadingText })
    setIsSending(true)
    try {
      return await send(...args)
    } finally {
      Loading.hide()
      setIsSending(false)
    }
  }

  const attempt = async (args: Args) => {
    try {
      const complaint = await validate?.(...args)
      if (typeof complaint === 'string' && complaint) throw new Error(complaint)
      return { result: await sendCovered(args) }
    } catch (error) {
      onFail(error)
    }
  }

  const submit = async (...args: Args) => {
    if (isBusy.current) return
    isBusy.current = true
    const release = () => (isBusy.current = false)
    const sent = await attempt(args)
    if (!sent) return release()
    setTimeout(release, leavingTime)
    const { result } = sent
    Toast.show(typeof success === 'function' ? success(result) : success)
    for (const name of events) eventEmitter.emit(name)
    onDone?.(result)
  }

  return { submit, isSending }
}
