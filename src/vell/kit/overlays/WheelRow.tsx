import type { Dayjs } from 'dayjs'
import { css, unit } from '@/kit/css'
import { View } from '@/kit/View'
import { choicesOf, turn } from './dateWheels'
import type { Limits, wheelsFor } from './dateWheels'
import { Wheel } from './Wheel'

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
    <View style="row full-width ph-12 pv-12">
      <View pointerEvents="none" style={css('absolute left-12 right-12 bg-fill-1 rounded-8', band())} />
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
    </View>
  )
}

/** Marks the middle row. */
const band = () => ({ top: unit(12) + 2 * unit(40), height: unit(40) })
