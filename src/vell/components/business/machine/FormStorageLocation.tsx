import { css } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import type { StorageLocation } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { PickerField } from '../fields/PickerField'
import { usePicking } from '../fields/usePicking'
import type { PickerProps } from '../fields/usePicking'
import { framed } from '../fields/FormItem'

type Props = PickerProps<StorageLocation> & {
  /** The machines come to this place; otherwise they leave it. */
  checkIn?: boolean
  /** The other end of the transfer, which is not offered. */
  exclude?: StorageLocation | null
  /** Metres. */
  distanceLimit?: number | null
}

const pin = () => <IconLocation width={20} height={20} style={css('text-3')} />

function StorageLocationField(props: Props) {
  const { value, checkIn, disabled, onChange, 'aria-label': label } = props
  // The screen answers by these very names, braces included.
  const event = checkIn ? 'pick:storage-in}' : 'pick:storage-out}'
  const open = usePicking<StorageLocation>(
    {
      route: '/storage-location/picker',
      event,
      // Whoever chooses the same place again keeps the machines that he has chosen there.
      take: (place, held) => (isSameId(place.id, held?.id) ? undefined : { value: place }),
    },
    props,
  )
  return (
    <PickerField
      text={value?.name}
      disabled={disabled}
      aria-label={label}
      renderIcon={pin}
      onPress={() => open()}
      onClear={value && !disabled ? () => onChange?.({ value: undefined }) : undefined}
    />
  )
}

/** A place of the merchant where machines stand. */
export const FormStorageLocation = framed(StorageLocationField)
