import { useEffect, useEffectEvent, useState } from 'react'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'

/** A list that the store keeps for the app's run: asked for by the first screen that shows it. */
export function useStoredList<Row>(key: 'cities' | 'regions', load: () => Promise<Row[] | null>) {
  const { state, setState } = useStore()
  const list = listOf(state[key] as Row[] | null | undefined)
  const [isFailed, setIsFailed] = useState(false)

  const keep = (rows: Row[]) => setState(key === 'cities' ? { cities: rows } : { regions: rows })
  const run = () =>
    load().then(
      (rows) => keep(listOf(rows)),
      () => setIsFailed(true),
    )
  const loadFirst = useEffectEvent(() => {
    if (!list.length) void run()
  })
  useEffect(() => loadFirst(), [])

  const retry = () => {
    setIsFailed(false)
    void run()
  }
  const phase = isFailed ? 'failed' : state[key] ? 'idle' : 'loading'
  return { list, phase, retry } as const
}
