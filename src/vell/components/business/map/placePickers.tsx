// Fields for places.
import { css } from '@/kit/css'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconAddress } from '@/kit/icons/IconAddress'
import type { AddressRecord, AreaNode, City } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import { PickerField } from '../fields/PickerField'
import { routePicker } from '../fields/routePicker'
import { usePicking } from '../fields/usePicking'
import type { PickerProps } from '../fields/usePicking'
import { regionOf } from '../filter/regionOf'
import type { Region } from '../filter/regionOf'

const addressPin = () => <IconAddress width={20} height={20} style={css('text-3')} />

/** Chosen on the map; then its text can be corrected by hand. */
export function PickerAddress({
  value,
  onChange,
  placeholder,
  disabled,
  'aria-label': label,
}: PickerProps<AddressRecord>) {
  const open = usePicking<AddressRecord>(
    {
      route: '/address-selector',
      event: 'change:address',
      params: () => value ?? {},
      // Forms also keep the record's own members beside the value.
      take: (address) => ({ ...address, value: address }),
    },
    { value, onChange, disabled },
  )
  // Looks for the phone early, so that the map opens in the user's city.
  useFocus(() => void geolocation.fetchLocation())

  return (
    <PickerField
      text={value?.fullAddress}
      placeholder={placeholder}
      disabled={disabled}
      readOnly={!value?.fullAddress}
      renderIcon={addressPin}
      aria-label={label}
      onPress={open}
      onChange={(change) => onChange?.({ value: { ...value, fullAddress: change.value } })}
    />
  )
}

export const PickerCity = routePicker<City>({
  route: '/region/city-picker',
  event: 'change:city',
  neverDisabled: true,
  text: ({ name }) => name,
})

export type RegionValue = { data?: AreaNode[][] | null; label?: string | null; value?: Region | null }

declare module '@/services/appEvents' {
  interface AppEvents {
    'change:region': RegionValue
  }
}

export const PickerRegion = routePicker<RegionValue>({
  route: '/region/picker',
  event: 'change:region',
  neverDisabled: true,
  take: (answer) => {
    const path = answer.data?.[0]
    return path?.length ? { value: { ...answer, value: regionOf(path) } } : undefined
  },
  text: ({ label }) => label,
})
