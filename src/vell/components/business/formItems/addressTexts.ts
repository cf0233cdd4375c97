import type { AddressRecord } from '@/services/apis/types'

/**
 * The address as the map gave it, and what the user has written behind it. An address without a place on the map,
 * such as one read off an identity card, is one text.
 */
export function addressTexts(address?: AddressRecord | null) {
  const { lat, provinceName, cityName, districtName, address: street, addressTitle } = address ?? {}
  const fullAddress = address?.fullAddress ?? ''
  const base = [provinceName, cityName, districtName, street, addressTitle].join('')
  const hasBase = Boolean(lat && base && fullAddress.startsWith(base))
  return hasBase
    ? { hasBase, main: base, supplement: fullAddress.slice(base.length) }
    : { hasBase, main: fullAddress, supplement: '' }
}
