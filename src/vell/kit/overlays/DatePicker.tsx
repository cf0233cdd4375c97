/*
 * Shows day wheels without keeping a date of its own: each render derives it from `value` and the
 * limits, and each turn goes to `onChange` as a `Date` and a text.
 */
import type { ConfigType } from 'dayjs'
import { limitsOf, startOf, wheelsFor } from './dateWheels'
import type { DateLimits } from './dateWheels'
import { WheelRow } from './WheelRow'

export type DatePickerProps = Pick<DateLimits, 'afterDate' | 'beforeDate'> & {
  value?: ConfigType
  onChange?: (change: { value: Date; formattedValue: string }) => void
}

const format = 'YYYY-MM-DD'
/**
 * Built once, as the format is fixed.
 */
const wheels = wheelsFor(format)

/** Wheels for a day, standing on `value`. */
export function DatePicker({ value, onChange, ...bounds }: DatePickerProps) {
  const limits = limitsOf(bounds, format)
  return (
    <WheelRow
      wheels={wheels}
      date={startOf(value, format, limits)}
      limits={limits}
      onChange={(next) => onChange?.({ value: next.toDate(), formattedValue: next.format(format) })}
    />
  )
}
