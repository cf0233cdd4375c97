import { useState } from 'react'
import type { ReactNode } from 'react'
import { Toast } from '@/services/overlays'
import { Button } from './Button'
import { css } from './css'
import { IconAdd } from './icons/IconAdd'
import { IconMinus } from './icons/IconMinus'
import { InputText } from './InputText'
import type { InputChange, InputProps } from './InputText'
import { Node } from './Node'
import { plainText } from './shared/plainText'
import { View } from './View'

export type InputNumberProps = Omit<InputProps, 'value' | 'defaultValue' | 'onChange'> & {
  /** A text while a decimal is being written ("12."). */
  value?: number | string | null
  min?: number | null
  max?: number | null
  step?: number
  /** The toast for a number past `max`. */
  maxTip?: string
  label?: ReactNode
  /** Null when emptied. `isStep`: by one of the buttons. */
  onChange?: (change: InputChange<number | string | null> & { isStep?: boolean }) => void
}

/** A number between a minus and a plus button; what does not lie within the bounds is refused. */
export function InputNumber({
  value = 0,
  min,
  max,
  step = 1,
  maxTip,
  label,
  disabled,
  readOnly,
  onChange,
  onBlur,
  style,
  containerStyle,
  ...props
}: InputNumberProps) {
  const isLocked = Boolean(disabled || readOnly)
  const current = Number(value) || 0
  const name = props['aria-label'] ?? plainText(label)

  // "3.", "1.0" and the "05" of 105 stay as they are written: in 3, 1 and 5 the next digit would make another number.
  const [typed, setTyped] = useState<readonly string[]>([])
  const unfinished = typed.find((text) => /\.|^0\d/.test(text) && Number(text) === Number(value))
  const shown = unfinished ?? String(value ?? '')
  const write = (text: string) => {
    // Behind a 0 that only stands for an emptied count, the first digit makes no "05".
    setTyped(text.length > shown.length ? [text.replace(/^0+(?=\d)/, ''), shown] : [text])
    // "0." may begin a valid number even if 0 is below `min`: until then the value is empty.
    change(text === '0.' && !isValid(text) ? '' : text)
  }

  const isValid = (text: string) =>
    /^-?(\d+\.?|\d*\.\d+)$/.test(text) &&
    !(Number(text) < (min ?? -Infinity)) &&
    !(Number(text) > (max ?? Infinity))
  const change = (text: string, isStep = false) => {
    if (isLocked) return
    const event = { nativeEvent: { text }, isStep }
    if (!text) onChange?.({ value: null, ...event })
    else if (isValid(text)) onChange?.({ value: /^\d+\.$/.test(text) ? text : Number(text), ...event })
    else if (Number(text) > (max ?? Infinity)) Toast.show(maxTip || `最大值为${max}`)
  }
  // The bounds may have changed since the number was typed: the first step brings it back inside them.
  const decrease = () => change(String(Math.min(current - step, max ?? Infinity)), true)
  const increase = () => change(String(Math.max(current + step, min ?? -Infinity)), true)

  return (
    <View style={css('row items-center justify-end', !label && 'pl-12')}>
      {/* Left out without a label: on phones an empty box with "flex-1" would take the width of a name beside the stepper. */}
      {label ? (
        <View style="flex-1 mr-12">
          <Node style="text-500">{label}</Node>
        </View>
      ) : null}
      <Button
        type="tertiary"
        size="xs"
        aria-label="减少"
        hitSlop={10}
        throttleTime={0}
        disabled={isLocked || (min != null && current <= min)}
        style={styles.button}
        onPress={decrease}
      >
        <IconMinus width={14} height={14} />
      </Button>
      <InputText
        {...props}
        aria-label={name}
        disabled={disabled}
        readOnly={readOnly}
        value={shown}
        placeholder=""
        multiline={false}
        clearable={false}
        keyboardType="decimal-pad"
        style={css('text-center text-500', style)}
        containerStyle={css('width-60 mh-6 height-24 justify-center', containerStyle)}
        onChange={(event) => write(event.value)}
        onBlur={(event) => {
          setTyped([])
          onBlur?.(event)
        }}
      />
      <Button
        type="primary"
        size="xs"
        aria-label="增加"
        hitSlop={{ top: 10, bottom: 10, left: 6, right: 10 }}
        throttleTime={0}
        disabled={isLocked || (max != null && current >= max)}
        style={styles.button}
        onPress={increase}
      >
        <IconAdd width={14} height={14} style={css('text-white')} />
      </Button>
    </View>
  )
}

const styles = css.create({ button: 'width-24 height-24 min-height-24 ph-0' })
