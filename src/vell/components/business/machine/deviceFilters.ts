/*
 * Turns the server's dictionary of choices into filter settings, and the user's selection into the
 * map that a search sends. Both functions walk the same list of types, so a type added there takes
 * part in both. The numeric `id` is the server's key, while `value` is the key inside the app.
 */
import type { Id, SearchDictionary, SearchDictionaryRow } from '@/services/apis/types'
import { DEVICE_FILTER_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { valuesIn } from '../filter/chosen'
import type { FilterConfigs, ValuesOf } from '../filter/types'

const { CATEGORY, GOODS, MODEL } = DEVICE_FILTER_TYPE
const types = [CATEGORY, GOODS, MODEL]

type Filters = ValuesOf<Record<(typeof types)[number]['value'], { options: SearchDictionaryRow[] }>>

/** The filters for which the server offers choices. */
export function filtersOf(dictionary?: SearchDictionary | null): FilterConfigs {
  const offered = types.flatMap(({ id, value, multiple }) => {
    const options = listOf(dictionary?.[id])
    const [first] = options
    const keys = { labelKey: 'typeValueName', valueKey: 'typeValueId' }
    // The filter takes its name from its first option, so a type without options has neither a
    // name nor an entry.
    return first ? [[value, { name: first.typeName ?? '', options, multiple, ...keys }] as const] : []
  })
  return Object.fromEntries(offered)
}

/** The chosen ids under the number of their type, as the server asks for them. */
export const searchMapOf = (filters: Filters): Record<string, Id[]> =>
  Object.fromEntries(
    types.flatMap(({ id, value }) => {
      // Models 41 and 42 chosen give `{ 4: ['41', '42'] }`. A cleared filter gives no ids and
      // leaves no key behind.
      const ids = valuesIn(filters[value], 'typeValueId')
      return ids ? [[id, ids]] : []
    }),
  )
