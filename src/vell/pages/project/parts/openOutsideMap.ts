import { positionOf } from '@/components/business/map/places'
import type { AddressRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'

/** Offers the phone's map apps for a site; there is nothing to offer for one without a place on the map. */
export function openOutsideMap(site?: AddressRecord | null) {
  if (!site || !positionOf(site)) return
  const { lat, lng, address, addressTitle } = site
  devices.geo({ lat, lng, address, addressTitle: addressTitle || address })
}
