import type { AddressRecord } from '@/services/apis/types'

/**
 * The address as the map gave it, and what the user has written behind it. An address without a place on the map,
 * such as one read off an identity card, is one text.
 */
export function addressTexts(address?: AddressRecord | null) {
  const { lat, provinceName, cityName, districtName, address: street, addressTitle } = address ?? {}
  const fullAddress = address?.fullAddress ?? ''
  const parts = [provinceName, cityName, districtName, street, addressTitle].map((part) => part ?? '')
  // Some cities are provinces too, and some titles repeat the street.
  const withoutRepeats = parts.filter((part, index) => !parts[index + 1]?.includes(part))
  const base = [parts, withoutRepeats]
    .map((texts) => texts.join(''))
    .find((text) => text && fullAddress.startsWith(text))
  return lat && base
    ? { hasBase: true, main: base, supplement: fullAddress.slice(base.length) }
    : { hasBase: false, main: fullAddress, supplement: '' }
}
