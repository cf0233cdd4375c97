import { useEffect, useEffectEvent, useState } from 'react'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import type { Phase } from './ListStatus'

export type OptionsRequest<Item> = () => Promise<readonly Item[] | null | undefined>

/**
 * The options that `request` loads, once they are there, else the given ones; after a failure without any, `retry`
 * asks again. Another `request` function loads anew, so it must not be made while drawing: define it outside of the
 * component or in a form's fields (a lint rule checks this).
 */
export function useOptions<Item>(
  options: readonly Item[] | null | undefined,
  request: OptionsRequest<Item> | null | undefined,
  onFail: (error: unknown) => void = showFailure,
) {
  const [loaded, setLoaded] = useState<readonly Item[] | null>()
  const [phase, setPhase] = useState<Phase>(request ? 'loading' : 'idle')
  const [tries, setTries] = useState(0)
  const tell = useEffectEvent(onFail)
  useEffect(() => {
    if (!request) return
    let isCurrent = true
    request().then(
      (records) => {
        if (!isCurrent) return
        setLoaded(records)
        setPhase('idle')
      },
      (error: unknown) => {
        if (!isCurrent) return
        setPhase('failed')
        tell(error)
      },
    )
    return () => void (isCurrent = false)
  }, [request, tries])

  const shown: readonly Item[] = listOf(loaded ?? options)
  const again = () => {
    setPhase('loading')
    setTries(tries + 1)
  }
  return { shown, phase, again, retry: phase === 'failed' && !shown.length ? again : undefined }
}
