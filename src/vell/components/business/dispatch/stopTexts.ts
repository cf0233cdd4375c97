import type { AddressRecord } from '@/services/apis/types'
import { timeText } from '@/services/timeTexts'

/** When a vehicle is to be at a place. */
export const stopTime = (time?: string | number | null, format = 'MM-DD HH:mm') => timeText(time, format)

/** The place's short name, or its street. */
export const titleOfPlace = (place?: AddressRecord | null) => place?.addressTitle || place?.address || ''

export const placeText = (place?: AddressRecord | null) =>
  [place?.cityName, place?.districtName, titleOfPlace(place)].filter(Boolean).join(' ')

/** Carriers call people of other firms: the screen shows no whole mobile number. Shorter ones have nothing to hide. */
export const maskedPhone = (phone?: string | null) =>
  String(phone ?? '').replace(/^(.{3}).{4}(?=.{4})/, '$1****')
