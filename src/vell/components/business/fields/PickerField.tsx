import { useState } from 'react'
import type { ReactNode } from 'react'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Input } from '@/kit/Input'
import type { InputChange } from '@/kit/Input'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { FormClearButton } from './FormClearButton'

export type PickerFieldProps = {
  text?: string | number | null
  placeholder?: string
  disabled?: boolean
  /** False lets the text be typed; the icon alone then opens the picker. */
  readOnly?: boolean
  /** A disabled field shows none: there is nothing to press. */
  renderIcon?: () => ReactNode
  /** Before the icon, also while the field is disabled. */
  badges?: ReactNode
  onPress?: () => void
  /** Empties the field: a clear button then stands in the icon's place. */
  onClear?: () => void
  onChange?: (change: InputChange) => void
  textStyle?: StylePart
  'aria-label'?: string
}

const chevron = () => <Chevron />

/** One line that shows what was picked and opens the picker when pressed. */
export function PickerField({
  text,
  placeholder = '请选择',
  disabled = false,
  readOnly = true,
  renderIcon = chevron,
  badges,
  onPress,
  onClear,
  onChange,
  textStyle,
  'aria-label': label,
}: PickerFieldProps) {
  // An emptied text may turn the field read-only, but the user is about to type anew: he can until he leaves it.
  const [isWriting, setIsWriting] = useState(false)
  const shown = String(text ?? '')
  const clearButton = <FormClearButton aria-label={`清空${label ?? ''}`} onPress={onClear} />

  if ((!readOnly || isWriting) && !disabled) {
    return (
      <View style="row items-center">
        <Input
          value={shown}
          placeholder={placeholder}
          aria-label={label}
          clearable={!onClear}
          containerStyle="flex-1"
          inputStyle={textStyle}
          onChange={onChange}
          onFocus={() => setIsWriting(true)}
          onBlur={() => setIsWriting(false)}
        />
        {onClear ? (
          clearButton
        ) : (
          <Touchable aria-label={`选择${label ?? ''}`} hitSlop={12} style="ml-8" onPress={onPress}>
            {renderIcon()}
          </Touchable>
        )}
      </View>
    )
  }
  const line = (
    <Touchable
      aria-label={[label, shown || placeholder].filter(Boolean).join('：')}
      disabled={disabled}
      hitSlop={{ top: 10, bottom: 10 }}
      style={css('row items-center min-height-24', onClear && 'flex-1')}
      onPress={onPress}
    >
      <Text style={css('flex-1 text-16', shown ? (disabled ? 'text-2' : 'text-1') : 'text-3', textStyle)}>
        {shown || placeholder}
      </Text>
      {badges}
      {onClear || disabled ? null : <View style="ml-8">{renderIcon()}</View>}
    </Touchable>
  )
  if (!onClear) return line
  return (
    <View style="row items-center">
      {line}
      {clearButton}
    </View>
  )
}
