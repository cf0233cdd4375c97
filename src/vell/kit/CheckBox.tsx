import type { ReactNode } from 'react'
import { css, styleVariables } from './css'
import type { StylePart } from './css'
import { IconCheckBox } from './icons/IconCheckBox'
import { IconCheckBoxFilled } from './icons/IconCheckBoxFilled'
import { Node } from './Node'
import { Touchable } from './Touchable'

export type CheckBoxProps = {
  value?: boolean | null
  disabled?: boolean
  label?: ReactNode
  children?: ReactNode
  onChange?: (change: { value: boolean }) => void
  style?: StylePart
  labelStyle?: StylePart
}

/** A tick box; the owner passes the new value back. */
export function CheckBox({
  value,
  disabled,
  label,
  children = label,
  onChange,
  style,
  labelStyle,
}: CheckBoxProps) {
  const isChecked = Boolean(value)
  const Mark = isChecked ? IconCheckBoxFilled : IconCheckBox
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange?.({ value: !isChecked })}
      style={css('row items-center self-start', disabled && 'opacity-0.5', style)}
    >
      <Mark
        width={20}
        height={20}
        patternColor={isChecked ? styleVariables.colorWhite : styleVariables.color1}
        style={css(isChecked ? 'text-primary' : 'text-3')}
      />
      {children ? <Node style={css('ml-8', labelStyle)}>{children}</Node> : null}
    </Touchable>
  )
}
