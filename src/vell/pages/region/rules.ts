import type { City, CityGroup } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** The groups that hold a city with this text in its name, each with only those cities. */
export const findCities = (groups: readonly CityGroup[], text: string): { prefix: string; list: City[] }[] =>
  groups.flatMap(({ prefix, list }) => {
    const found = listOf(list).filter(({ name }) => name?.includes(text))
    return found.length ? [{ prefix: prefix ?? '', list: found }] : []
  })
