import { useState } from 'react'
import type { TextInputProps, TextInputSelectionChangeEvent } from 'react-native'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { InputText } from './InputText'
import { Text } from './Text'
import { View } from './View'

type Texts = Record<string, string | null | undefined>
type Line = { name: string; label?: string | null; placeholder?: string | null; defaultValue?: string | null }
type LineChange = { value: string; name: string }

export type MultiStickTagInputProps = {
  options?: readonly Line[] | null
  /** By name, without the labels. */
  value?: Texts | null
  onChange?: (change: { value: Texts; label?: unknown; data: LineChange }) => void
  /** The entry of a line's change that is handed on as `label`. */
  labelKey?: string
  containerStyle?: StylePart
}

/** A card of lines, each with a fixed label at its start. */
export function MultiStickTagInput({
  options,
  value,
  onChange,
  labelKey = 'label',
  containerStyle,
}: MultiStickTagInputProps) {
  const [texts, setTexts] = useState<Texts>(value ?? {})
  const change = (data: LineChange) => {
    const changed = { ...texts, [data.name]: data.value }
    setTexts(changed)
    onChange?.({ value: changed, label: (data as Record<string, unknown>)[labelKey], data })
  }
  return (
    <View style={css('full-width rounded-4 bg-fill-1 ph-12 pv-6', containerStyle)}>
      {listOf(options).map((line) => (
        <StickTagInput
          key={line.name}
          options={line}
          value={texts[line.name]}
          onChange={change}
          tagStyle="text-2 bg-fill-1"
          inputStyle="text-1"
        />
      ))}
    </View>
  )
}

export type StickTagInputProps = {
  options: Line
  /** The text after the label. */
  value?: string | null
  onChange?: (change: LineChange) => void
  tagStyle?: StylePart
  inputStyle?: StylePart
}

/**
 * One line. Its label is part of the written text, so that long texts run on under it; a copy of the label lies
 * over it and looks like a tag.
 */
export function StickTagInput({ options, value, onChange, tagStyle, inputStyle }: StickTagInputProps) {
  const label = options.label ?? ''
  const [text, setText] = useState(value ?? options.defaultValue ?? '')
  const [selection, setSelection] = useState<TextInputProps['selection']>()
  // Whether anything stands behind the label, also what the keyboard is still composing.
  const [isBegun, setIsBegun] = useState(false)

  const write = (whole: string) => {
    const isWhole = whole.startsWith(label)
    // The user has deleted one character of the label: the others are no part of the text either.
    const written = isWhole ? whole.slice(label.length) : whole.slice(label.length - 1)
    if (!isWhole) setSelection({ start: label.length, end: label.length })
    setText(written)
    onChange?.({ value: written, name: options.name })
  }
  /** Keeps the caret out of the label. */
  const select = ({ nativeEvent }: TextInputSelectionChangeEvent) => {
    const { start, end } = nativeEvent.selection
    setIsBegun(end > label.length)
    const isInLabel = Math.min(start, end) < label.length
    setSelection(
      isInLabel ? { start: Math.max(start, label.length), end: Math.max(end, label.length) } : undefined,
    )
  }

  return (
    <View style="min-height-44 pv-10">
      <View pointerEvents="none" style="row absolute top-12 left-0 right-0 height-24">
        <Text allowFontScaling={false} visible={false} style="text-16 line-height-24">
          {label}
        </Text>
        {text || isBegun ? null : (
          <Text
            allowFontScaling={false}
            aria-hidden
            numberOfLines={1}
            style="text-3 text-16 line-height-24 flex-1"
          >
            {options.placeholder || '请输入'}
          </Text>
        )}
      </View>
      <InputText
        aria-label={label}
        value={label + text}
        placeholder=""
        clearable={false}
        maxLength={200}
        selection={selection}
        onSelectionChange={select}
        onChange={(event) => write(event.value)}
        inputStyle={inputStyle}
      />
      <View pointerEvents="none" aria-hidden style="row absolute top-12 left-0 height-24">
        <Text allowFontScaling={false} style={css('text-16 line-height-24', tagStyle)}>
          {label}
        </Text>
      </View>
    </View>
  )
}

/** The lines as a form item, which ignores all other settings of its field. */
export const InputStickTags = ({ options, value, onChange }: MultiStickTagInputProps) => (
  <MultiStickTagInput options={options} value={value} onChange={onChange} />
)
