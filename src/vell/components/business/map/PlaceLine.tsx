import { css } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { AddressRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { positionOf } from './places'

/** Where something is; a press offers the phone's map apps, unless the place is not on the map. */
export function PlaceLine({ place }: { place?: AddressRecord | null }) {
  const { address, addressTitle, fullAddress, lat, lng } = place ?? {}
  const text = fullAddress || address || addressTitle
  if (!text) return null
  return (
    <Touchable
      aria-label={`在地图中查看${text}`}
      disabled={!positionOf(place)}
      style="row items-center gap-4 min-height-40"
      onPress={() => devices.geo({ address, addressTitle: addressTitle || address, lat, lng })}
    >
      <IconLocation width={16} height={16} style={css('text-3')} />
      <Text style="flex-1 text-14 text-2">{text}</Text>
    </Touchable>
  )
}
