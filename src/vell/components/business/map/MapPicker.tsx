import type { AddressRecord } from '@/services/apis/types'
import { PlaceChooser } from './PlaceChooser'
import type { PlaceChooserProps } from './PlaceChooser'
import { positionOf } from './places'

type Props = Pick<PlaceChooserProps, 'onPending' | 'onCenterChange' | 'onInputFocus'> & {
  /** Where the map opens when there is no value; without coordinates at the phone's place. */
  defaultPosition?: { latitude?: number | string | null; longitude?: number | string | null } | null
  value?: AddressRecord | null
  /** Each place that is ticked: where the map opens without a value, and what the user moves to, taps or finds. */
  onChange?: (change: { value: AddressRecord }) => void
}

/** A map on which the user chooses a place. It fills its parent. */
export function MapPicker({ defaultPosition, value, onChange, ...props }: Props) {
  const startPosition = positionOf({ lat: defaultPosition?.latitude, lng: defaultPosition?.longitude })

  return (
    <PlaceChooser
      {...props}
      followsPin
      start={positionOf(value) && value ? value : undefined}
      startPosition={startPosition}
      searchPlaceholder="搜索地点"
      onChange={(address) => onChange?.({ value: address })}
    />
  )
}
