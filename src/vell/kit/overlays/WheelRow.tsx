import type { Dayjs } from 'dayjs'
import { choicesOf, turn } from './dateWheels'
import type { Limits, wheelsFor } from './dateWheels'
import { Wheel } from './Wheel'
import { WheelFrame } from './WheelFrame'

type WheelRowProps = {
  wheels: ReturnType<typeof wheelsFor>
  date: Dayjs
  limits: Limits
  onChange: (date: Dayjs) => void
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** A wheel for each part of a date; what one offers depends on where the others stand. */
export function WheelRow({ wheels, date, limits, onChange }: WheelRowProps) {
  return (
    <WheelFrame>
      {wheels.map(({ unit: part, label }) => (
        <Wheel
          key={part}
          label={label}
          value={date.get(part)}
          choices={choicesOf(part, date, limits)}
          textOf={(value) => twoDigits(part === 'month' ? value + 1 : value) + label}
          onChange={(value) => onChange(turn(date, part, value, limits))}
        />
      ))}
    </WheelFrame>
  )
}
