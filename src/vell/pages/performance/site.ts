import { isSamePlace, positionOf } from '@/components/business/map/places'
import type { AddressRecord, SiteAddress } from '@/services/apis/types'

type Address = SiteAddress | null | undefined

const placeOf = (site: Address) =>
  positionOf({ lat: site?.latitude ?? site?.lat, lng: site?.longitude ?? site?.lng })

/** The address text for a place picked on the map. The old text stays only if the place is the same. */
function textFor(site: Address, picked: AddressRecord) {
  if (picked.fullAddress) return picked.fullAddress
  const place = positionOf(picked)
  return place && !isSamePlace(place, placeOf(site)) ? '' : site?.detailedAddress
}

/** The site with the place that was picked on the map; without one it stays as it was. */
export function movedSite(site: Address, picked: AddressRecord | null | undefined): SiteAddress {
  const given = picked ?? {}
  return { ...site, ...given, detailedAddress: textFor(site, given) }
}

/** As `movedSite`, for servers that call the position `latitude` and `longitude`. */
export function movedNamedSite(site: Address, picked: AddressRecord | null | undefined): SiteAddress {
  const { lat, lng, ...rest } = picked ?? {}
  return {
    ...site,
    ...rest,
    latitude: lat ?? site?.latitude,
    longitude: lng ?? site?.longitude,
    detailedAddress: textFor(site, picked ?? {}),
  }
}
