import { useState } from 'react'
import { listOf } from '@/services/listOf'
import { quietly } from '@/services/quietly'
import { useRequest } from './useRequest'

export type OptionsRequest<Item> = () => Promise<readonly Item[] | null | undefined>

/**
 * The options that `request` loads, once they are there, else the given ones; after a failure without any, `retry`
 * asks again. Another `request` function loads anew, so it must not be made while drawing: define it outside of the
 * component or in a form's fields (a lint rule checks this).
 */
export function useOptions<Item>(
  options: readonly Item[] | null | undefined,
  request: OptionsRequest<Item> | null | undefined,
  isQuiet = false,
) {
  const [current, setCurrent] = useState({ request, turn: 0, last: [] as readonly Item[] })
  const load = async () => (isQuiet ? quietly(request!()) : request!())
  const { data, phase, refresh } = useRequest(load, { query: current.turn, manual: !request })
  const shown: readonly Item[] = listOf(data ?? options)
  const last = shown.length ? shown : current.last
  if (current.request !== request) setCurrent({ request, turn: current.turn + 1, last })
  return {
    shown,
    last,
    phase,
    again: refresh,
    retry: phase === 'failed' && !shown.length ? refresh : undefined,
  }
}
