import { useEffect, useEffectEvent, useRef } from 'react'
import { useRequest as useCall } from '@/kit/hooks/useRequest'
import { Loading, showFailure } from '@/services/overlays'
import { useFocus } from './useFocus'
import { useIsOpen } from './useIsOpen'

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
  const isOpen = useIsOpen()
  const isWaiting = useRef(false)

  /** Fetches again without the overlay; yields nothing after a failure. */
  const refresh = () =>
    runAsync().catch((error: unknown) => {
      if (isOpen.current) showFailure(error)
      return undefined
    })

  const endWaiting = () => {
    if (isWaiting.current) Loading.hide()
    isWaiting.current = false
  }

  const fetchFirst = useEffectEvent(async () => {
    if (refreshOnWindowFocus) return
    if (isLoading) Loading.show()
    isWaiting.current = isLoading
    await refresh()
    endWaiting()
  })
  /** The overlay must not lie over the screen to which the user has gone back. */
  const leave = useEffectEvent(endWaiting)
  useEffect(() => {
    void fetchFirst()
    return () => leave()
  }, [])
  useFocus(() => {
    if (refreshOnWindowFocus) void refresh()
  })

  return { data, setData, refresh }
}
