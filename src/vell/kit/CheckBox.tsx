import type { ReactNode } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { ChoiceMark } from './ChoiceMark'
import { Touchable } from './Touchable'

export type CheckBoxProps = {
  value?: boolean | null
  disabled?: boolean
  label?: ReactNode
  /** For screen readers, where the label stands elsewhere. */
  'aria-label'?: string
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
  'aria-label': name,
}: CheckBoxProps) {
  const isChecked = Boolean(value)
  return (
    <Touchable
      role="checkbox"
      aria-label={name}
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange?.({ value: !isChecked })}
      style={css('row items-center self-start', disabled && 'opacity-0.5', style)}
    >
      <ChoiceMark isChecked={isChecked} isSquare />
      {children ? <Node style={css('ml-8', labelStyle)}>{children}</Node> : null}
    </Touchable>
  )
}
