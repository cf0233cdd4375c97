import { css } from '@/kit/css'
import { IconCalendar } from '@/kit/icons/IconCalendar'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { readDate } from '@/kit/overlays/dateWheels'
import { Modal } from '@/kit/overlays/Modal'
import type { PickDateTimeOptions } from '@/kit/overlays/pickDateTime'
import { PickerField } from './PickerField'

export type PickerDateTimeProps = Omit<PickDateTimeOptions, 'onConfirm' | 'onCancel'> & {
  /** A moment in `format`. */
  value?: string | null
  onChange?: (change: { value: string }) => void
  placeholder?: string
  disabled?: boolean
  'aria-label'?: string
}

export function PickerDateTime({
  value,
  onChange,
  placeholder,
  disabled,
  format = 'YYYY-MM-DD HH:mm',
  mode,
  defaultDate,
  'aria-label': label,
  ...dialog
}: PickerDateTimeProps) {
  const Icon = mode === 'time' ? IconClockCircle : IconCalendar
  const open = () =>
    Modal.pickDateTime({
      ...dialog,
      format,
      mode,
      defaultDate: value || defaultDate,
      onConfirm: (moment) => onChange?.({ value: moment }),
    })
  return (
    <PickerField
      text={value ? readDate(value, format)?.format(format) : ''}
      placeholder={placeholder}
      disabled={disabled}
      renderIcon={() => <Icon width={20} height={20} style={css('text-3')} />}
      aria-label={label}
      onPress={open}
    />
  )
}
