import { useRequest } from '@/kit/hooks/useRequest'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'

/** A list that the store keeps for the app's run: asked for by the first screen that shows it. */
export function useStoredList<Row>(key: 'cities' | 'regions', load: () => Promise<Row[] | null>) {
  const { state, setState } = useStore()
  const list = listOf(state[key] as Row[] | null | undefined)
  const keep = (rows: Row[]) => setState(key === 'cities' ? { cities: rows } : { regions: rows })
  const { phase, refresh } = useRequest(async () => keep(listOf(await load())), {
    query: { key },
    manual: list.length > 0,
  })
  return { list, phase, retry: refresh }
}
