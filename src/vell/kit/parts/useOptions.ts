import { useEffect, useState } from 'react'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'

export type OptionsRequest<Item> = () => Promise<readonly Item[] | null | undefined>

/**
 * The options that `request` loads, once they are there, else the given ones. Another function loads anew: it comes
 * from a form's fields or from outside of the component, never from the drawing itself (a lint rule looks).
 */
export function useOptions<Item>(
  options: readonly Item[] | null | undefined,
  request: OptionsRequest<Item> | null | undefined,
): readonly Item[] {
  const [loaded, setLoaded] = useState<readonly Item[] | null>()
  useEffect(() => {
    if (!request) return
    let isCurrent = true
    request().then(
      (records) => isCurrent && setLoaded(records),
      (error: unknown) => isCurrent && showFailure(error),
    )
    return () => void (isCurrent = false)
  }, [request])
  return listOf(loaded ?? options)
}
