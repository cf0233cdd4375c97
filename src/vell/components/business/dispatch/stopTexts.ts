import type { AddressRecord } from '@/services/apis/types'
import { timeText } from '@/services/dates'

/** When a vehicle is to be at a place. */
export const stopTime = (time?: string | number | null, format = 'MM-DD HH:mm') => timeText(time, format)

/** The place's short name, or its street. */
export const titleOfPlace = (place?: AddressRecord | null) => place?.addressTitle || place?.address || ''

export const placeText = (place?: AddressRecord | null) =>
  [place?.cityName, place?.districtName, titleOfPlace(place)].filter(Boolean).join(' ')
