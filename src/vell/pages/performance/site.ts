import { isSamePlace, positionOf } from '@/components/business/map/places'
import type { AddressRecord, SiteAddress } from '@/services/apis/types'

type Address = SiteAddress | null | undefined

const placeOf = (site: Address) =>
  positionOf({ lat: site?.latitude ?? site?.lat, lng: site?.longitude ?? site?.lng })

/** The text for a place that was taken on the map; it never names another place than that. */
function textFor(site: Address, picked: AddressRecord) {
  if (picked.fullAddress) return picked.fullAddress
  const place = positionOf(picked)
  return place && !isSamePlace(place, placeOf(site)) ? '' : site?.detailedAddress
}

/** The site after the map was left; who has taken no place there keeps the old one. */
export function movedSite(site: Address, picked: AddressRecord | null | undefined): SiteAddress {
  const given = picked ?? {}
  return { ...site, ...given, detailedAddress: textFor(site, given) }
}

/** The same for servers that call a position by whole names. */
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
