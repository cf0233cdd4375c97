import { useEffect, useState } from 'react'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'

export type OptionsRequest<Item> = () => Promise<readonly Item[] | null | undefined>

/**
 * The options that `request` loads, once they are there, else the given ones; after a failure without any, `retry`
 * asks again. Another function loads anew: it comes from a form's fields or from outside of the component, never from
 * the drawing itself (a lint rule looks).
 */
export function useOptions<Item>(
  options: readonly Item[] | null | undefined,
  request: OptionsRequest<Item> | null | undefined,
) {
  const [loaded, setLoaded] = useState<readonly Item[] | null>()
  const [hasFailed, setHasFailed] = useState(false)
  const [tries, setTries] = useState(0)
  useEffect(() => {
    if (!request) return
    let isCurrent = true
    request().then(
      (records) => isCurrent && setLoaded(records),
      (error: unknown) => {
        if (!isCurrent) return
        setHasFailed(true)
        showFailure(error)
      },
    )
    return () => void (isCurrent = false)
  }, [request, tries])

  const shown: readonly Item[] = listOf(loaded ?? options)
  const retry = () => {
    setHasFailed(false)
    setTries(tries + 1)
  }
  return { shown, retry: hasFailed && !shown.length ? retry : undefined }
}
