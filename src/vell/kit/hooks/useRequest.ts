import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { showFailure } from '@/services/overlays'
import type { Phase } from '../parts/ListStatus'

type State<Data> = { data?: Data; error?: unknown; loading: boolean }

/**
 * Loads when the component appears (unless `manual`) and whenever `run` is called; the latest call wins.
 * `run` shows a failure as a toast, `runAsync` hands result and failure to its caller. A failure keeps `data`.
 */
export function useRequest<Data, Args extends unknown[]>(
  load: (...args: Args) => Promise<Data>,
  { manual = false }: { manual?: boolean } = {},
) {
  const [state, setState] = useState<State<Data>>({ loading: !manual })
  const latestCall = useRef(0)

  const runAsync = (...args: Args) => {
    const call = ++latestCall.current
    const settle = (next: (before: State<Data>) => State<Data>) => {
      if (call === latestCall.current) setState(next)
    }
    settle((before) => ({ ...before, loading: true }))
    const result = load(...args)
    result.then(
      (data) => settle(() => ({ data, loading: false })),
      (error: unknown) => settle((before) => ({ ...before, error, loading: false })),
    )
    return result
  }

  const run = (...args: Args) => {
    const result = runAsync(...args)
    const call = latestCall.current
    result.catch((error: unknown) => {
      if (call === latestCall.current) showFailure(error)
    })
  }

  const setData = (data?: Data) => setState((before) => ({ ...before, data }))

  const loadFirst = useEffectEvent(run as () => void)
  const dropReplies = useEffectEvent(() => void latestCall.current++)
  useEffect(() => {
    if (!manual) loadFirst()
    return () => dropReplies()
  }, [manual])

  /** For `EmptyStatus`. */
  const phase: Phase = state.loading ? 'loading' : state.error ? 'failed' : 'idle'
  return { ...state, phase, setData, run, runAsync }
}
