import { useEffect, useEffectEvent, useState } from 'react'
import { Apis } from '@/services/apis'
import type { CityGroup } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'

/** The cities by their first letter, asked for once in the app's run. */
export function useCities() {
  const { state, setState } = useStore()
  const groups = listOf(state.cities as CityGroup[] | undefined)
  const [isFailed, setIsFailed] = useState(false)

  const load = () =>
    Apis.common.area.cityFirstLetterList().then(
      (cities) => setState({ cities: listOf(cities) }),
      () => setIsFailed(true),
    )
  const loadFirst = useEffectEvent(() => {
    if (!groups.length) void load()
  })
  useEffect(() => loadFirst(), [])

  const retry = () => {
    setIsFailed(false)
    void load()
  }
  const phase = isFailed ? 'failed' : state.cities ? 'idle' : 'loading'
  return { groups, phase, retry } as const
}
