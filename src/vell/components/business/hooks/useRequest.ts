import { useEffect, useEffectEvent } from 'react'
import { useRequest as useCall } from '@/kit/hooks/useRequest'
import { Loading, showFailure } from '@/services/overlays'
import { useFocus } from './useFocus'

type Options = {
  /** Fetches quietly each time the screen comes into sight, in place of once with the overlay. */
  refreshOnWindowFocus?: boolean
  /** The overlay of the first fetch. */
  isLoading?: boolean
}

/** A screen's record: fetched when the screen opens, kept when a later fetch fails. */
export function useRequest<Data>(
  fetch: () => Promise<Data>,
  { refreshOnWindowFocus = false, isLoading = true }: Options = {},
) {
  const { data, setData, runAsync } = useCall(fetch, { manual: true })

  /** Fetches again without the overlay; yields nothing after a failure. */
  const refresh = () =>
    runAsync().catch((error: unknown) => {
      showFailure(error)
      return undefined
    })

  const fetchFirst = useEffectEvent(async () => {
    if (refreshOnWindowFocus) return
    if (isLoading) Loading.show()
    await refresh()
    if (isLoading) Loading.hide()
  })
  useEffect(() => void fetchFirst(), [])
  useFocus(() => {
    if (refreshOnWindowFocus) void refresh()
  })

  return { data, setData, refresh }
}
