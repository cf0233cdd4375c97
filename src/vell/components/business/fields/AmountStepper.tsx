import { useRef, useState } from 'react'
import { InputNumber } from '@/kit/InputNumber'
import type { InputNumberProps } from '@/kit/InputNumber'
import { numberOf } from '@/services/numberOf'

type Props = Omit<InputNumberProps, 'onChange' | 'onDone'> & {
  /** The smallest amount. A smaller one is reported only when the user is done with it: who wants 10 types a 1 first. */
  least?: number
  /** Null when emptied. */
  onChange: (change: { value: number | null }) => void
}

/**
 * A stepper whose box keeps unfinished input such as "3.", while `onChange` gets numbers only. With whole steps it
 * takes no decimals: nobody sends half a machine.
 */
export function AmountStepper({ value, step = 1, least = 0, onChange, onFocus, onBlur, ...props }: Props) {
  const isFocused = useRef(false)
  const [typed, setTyped] = useState<string>()
  const isTooFew = (text = '') => text !== '' && numberOf(text) < least

  return (
    <InputNumber
      {...props}
      step={step}
      value={typed ?? value}
      onFocus={(event) => {
        isFocused.current = true
        onFocus?.(event)
      }}
      onBlur={(event) => {
        isFocused.current = false
        setTyped(undefined)
        onBlur?.(event)
      }}
      onDone={
        isTooFew(typed)
          ? () => {
              setTyped(undefined)
              onChange({ value: numberOf(typed) })
            }
          : undefined
      }
      onChange={({ nativeEvent, isStep }) => {
        const text = nativeEvent?.text ?? ''
        const amount = numberOf(text)
        if (Number.isInteger(step) && !Number.isInteger(amount)) return
        const isHeld = isFocused.current && !isStep && isTooFew(text)
        setTyped(isHeld || text !== String(amount) ? text : undefined)
        if (!isHeld) onChange({ value: text === '' ? null : amount })
      }}
    />
  )
}
