import { useState } from 'react'
import { InputNumber } from '@/kit/InputNumber'
import type { InputNumberProps } from '@/kit/InputNumber'
import { numberOf } from '@/services/numberOf'

type Props = Omit<InputNumberProps, 'onChange'> & {
  onChange?: (change: { value: number | string }) => void
}

/** A stepper that is never without a number: emptied, so that another one can be typed, it counts as 1. */
export function AmountStepper({ value, onChange, onBlur, ...props }: Props) {
  const [isEmptied, setIsEmptied] = useState(false)
  return (
    <InputNumber
      {...props}
      value={isEmptied ? null : value}
      onBlur={(event) => {
        setIsEmptied(false)
        // "12." was to become a decimal.
        if (typeof value === 'string') onChange?.({ value: numberOf(value) })
        onBlur?.(event)
      }}
      onChange={({ value: next }) => {
        setIsEmptied(next === null)
        onChange?.({ value: next ?? 1 })
      }}
    />
  )
}
