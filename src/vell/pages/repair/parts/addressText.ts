import type { AddressRecord } from '@/services/apis/types'

/** From the province down to the street; empty when nothing is known. */
export const addressText = (place?: AddressRecord | null) =>
  [place?.provinceName, place?.cityName, place?.districtName, place?.address].filter(Boolean).join('')
