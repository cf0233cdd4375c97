import { useRef } from 'react'
import type { AddressRecord } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import { PlaceChooser } from './PlaceChooser'
import type { PlaceChooserProps } from './PlaceChooser'
import { isSamePlace, positionOf } from './places'

type Props = Pick<PlaceChooserProps, 'onPending' | 'onCenterChange' | 'onInputFocus'> & {
  /** Where the map opens when there is no value; without coordinates at the phone's place. */
  defaultPosition?: { latitude?: number | string | null; longitude?: number | string | null } | null
  value?: AddressRecord | null
  /** Each place that the user moves the map to, taps or finds. */
  onChange?: (change: { value: AddressRecord }) => void
}

/** A map on which the user chooses a place. It fills its parent. */
export function MapPicker({ defaultPosition, value, onChange, ...props }: Props) {
  const isTouched = useRef(false)
  const startPosition = positionOf({ lat: defaultPosition?.latitude, lng: defaultPosition?.longitude })

  return (
    <PlaceChooser
      {...props}
      followsPin
      start={positionOf(value) && value ? value : undefined}
      startPosition={startPosition}
      searchPlaceholder="搜索地点"
      onChange={(address) => {
        // What lies where the map opens is no choice yet.
        const opening = startPosition ?? ((defaultPosition && geolocation.getLastestLocation()) || undefined)
        const isOpening = !isTouched.current && isSamePlace(positionOf(address), opening)
        isTouched.current = true
        if (!isOpening) onChange?.({ value: address })
      }}
    />
  )
}
