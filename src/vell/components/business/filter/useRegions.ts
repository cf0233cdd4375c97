import { useEffect, useEffectEvent } from 'react'
import { Apis } from '@/services/apis'
import type { AreaNode } from '@/services/apis/types'
import { useStore } from '@/services/store'

/** Provinces with their cities and districts, loaded once for all panels and fields. */
export function useRegions(): AreaNode[] {
  const { state, setState } = useStore()
  const regions = Array.isArray(state.regions) ? (state.regions as AreaNode[]) : []

  const load = useEffectEvent(() => {
    if (regions.length) return
    Apis.common.area.tree().then(
      (tree) => setState({ regions: tree ?? [] }),
      () => undefined, // the next panel tries again
    )
  })
  useEffect(() => load(), [])

  return regions
}
