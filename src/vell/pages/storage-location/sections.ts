import type { StorageLocation } from '@/services/apis/types'
import { labelOf, constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** Over the places of one kind. */
export type SectionHead = { kind: number; label: string }

const { LOCATION_SHOW_TYPE } = constants.deviceTransfer

/** The places whose name or address holds the keyword, each kind under its heading. */
export function sectionsOf(
  places: StorageLocation[] | null | undefined,
  keyword: string,
): (SectionHead | StorageLocation)[] {
  const found = listOf(places)
    .filter(({ name, fullAddress }) => [name, fullAddress].some((text) => (text ?? '').includes(keyword)))
    .sort((one, other) => numberOf(one.showType) - numberOf(other.showType))
  return found.flatMap((place, row) => {
    const kind = numberOf(place.showType)
    if (row && numberOf(found[row - 1]?.showType) === kind) return [place]
    return [{ kind, label: labelOf(LOCATION_SHOW_TYPE, kind) ?? '其他' }, place]
  })
}
