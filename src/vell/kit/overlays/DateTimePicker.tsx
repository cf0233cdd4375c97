import type { ConfigType } from 'dayjs'
import { useState } from 'react'
import { limitsOf, startOf, wheelsFor } from './dateWheels'
import type { DateLimits } from './dateWheels'
import { WheelRow } from './WheelRow'

export type DateTimePickerProps = DateLimits & {
  /** The moment shown first: now when left out. */
  defaultDate?: ConfigType
  format?: string
  /** Leaves only the wheels of the day, or of the time. */
  mode?: 'date' | 'time'
  /** Called with the moment in `format` after each turn. */
  onChange?: (text: string) => void
}

export const fullFormat = 'YYYY-MM-DD HH:mm:ss'

export function DateTimePicker(props: DateTimePickerProps) {
  const { defaultDate, format = fullFormat, mode, onChange, ...bounds } = props
  const limits = limitsOf(bounds, format)
  const [date, setDate] = useState(() => startOf(defaultDate, format, limits))
  return (
    <WheelRow
      wheels={wheelsFor(format, mode)}
      date={date}
      limits={limits}
      onChange={(next) => {
        setDate(next)
        onChange?.(next.format(format))
      }}
    />
  )
}
