import { useRef } from 'react'
import { Farm } from '@/services/farm'
import type { Generation } from './generations'

/** The address without query and record id, so that a page counts as one whichever record it shows. */
const measuredPath = (address: string, base: string) =>
  address.replace(base, '').replace(/\?.*$/s, '').replace(/\d+$/, '')

/** Reports once for each screen how long its page took to load. */
export function useLoadTime(generation: Generation, address?: string) {
  const startedAt = useRef<number>(undefined)
  const isReported = useRef(false)

  return {
    start(loading: string) {
      if (loading === address) startedAt.current = Date.now()
    },
    end(loaded: string) {
      if (!generation.hasHistory || isReported.current || loaded !== address) return
      if (startedAt.current === undefined) return
      isReported.current = true
      Farm.plant({
        key: 'vell_app_webview_jsready_cost',
        params: {
          path: measuredPath(loaded, generation.base()),
          cost: Date.now() - startedAt.current,
        },
      })
    },
  }
}
