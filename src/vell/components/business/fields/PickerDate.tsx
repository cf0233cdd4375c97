import { PickerDateTime } from './PickerDateTime'
import type { PickerDateTimeProps } from './PickerDateTime'

type Props = Omit<PickerDateTimeProps, 'mode'> & { mode?: 'day' | 'minute' | 'time' | (string & {}) }

/** A data form's date: its value is a text in `format`, down to the day unless told. */
export function PickerDate({ mode = 'day', format, value, defaultDate, ...props }: Props) {
  const isTime = mode === 'time'
  return (
    <PickerDateTime
      {...props}
      value={value}
      defaultDate={value || defaultDate}
      mode={isTime ? 'time' : undefined}
      format={format ?? (isTime ? 'HH:mm' : mode === 'minute' ? 'YYYY-MM-DD HH:mm' : 'YYYY-MM-DD')}
    />
  )
}
