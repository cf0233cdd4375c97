/*
 * Asks for a machine number in three boxes and hands it on as one text. The raw input is kept in
 * state, and the trimmed capitals are derived from it on each render, so what is confirmed is
 * normalized even if a box still shows small letters. The confirm button stays disabled until all
 * three parts hold something.
 */
import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Input } from '@/kit/Input'
import type { InputProps } from '@/kit/Input'
import { FieldsCard } from '@/kit/overlays/FieldsCard'
import { View } from '@/kit/View'
import { isBrowser } from '@/phone/platform'

type Props = {
  /** The three parts to start with. */
  defaultValue?: readonly string[]
  /** Gets the three parts joined by "-", and by themselves. */
  onConfirm: (number: string, texts: readonly string[]) => void
  onCancel: () => void
  /**
   * Applied after the card's own styles to each of the three boxes; `splitLineStyle` does the same
   * for the two dashes between them.
   */
  inputBlockStyle?: StylePart
  splitLineStyle?: StylePart
}

const capitals: InputProps = {
  keyboardType: 'ascii-capable',
  autoCapitalize: 'characters',
  autoCorrect: false,
}
/**
 * The order matters: a box shares its index with its text in `texts`. The second one takes the
 * focus because the first is prefilled by default.
 */
const parts: InputProps[] = [
  { 'aria-label': '编号第一段', maxLength: 10, ...capitals },
  { 'aria-label': '编号第二段', maxLength: 10, autoFocus: true, ...capitals },
  { 'aria-label': '编号第三段', maxLength: 8, keyboardType: 'number-pad', selectTextOnFocus: false },
]

/** The number on a machine's label, for codes that can't be read. */
export function QRCodeInputCard({
  defaultValue = ['QRLO', '', ''],
  onConfirm,
  onCancel,
  inputBlockStyle,
  splitLineStyle,
}: Props) {
  // `defaultValue` is read on the first render only; to start from other parts the card has to be
  // mounted anew.
  const [texts, setTexts] = useState(defaultValue)
  // Derived apart from the state, so that typing isn't disturbed: the boxes take over these texts
  // only when `onDone` fires.
  const written = texts.map((text) => text.trim().toUpperCase())
  // [' qrlo', 'ab12', '3 '] gives "QRLO-AB12-3". One part that is empty or just blanks makes the
  // whole number '', which disables the button.
  const number = written.every(Boolean) ? written.join('-') : ''

  return (
    <FieldsCard title="输入二维码" contentStyle="ph-16">
      <View style="row items-center justify-center mb-24">
        {parts.map((part, at) => (
          <View key={at} style="row items-center">
            {at ? <View style={css('width-8 height-1 mh-6 bg-line-2', splitLineStyle)} /> : null}
            <Input
              {...part}
              value={texts[at]}
              placeholder=""
              multiline={false}
              clearable={false}
              onChange={({ value }) => setTexts(texts.map((text, each) => (each === at ? value : text)))}
              onDone={() => setTexts(written)}
              containerStyle={css(
                'width-80 height-48 ph-4 justify-center border-1 border-light-grey rounded-8',
                inputBlockStyle,
              )}
              // On phones `textTransform` would repeat each letter that the keyboard is still composing: there letters become
              // capitals once they are written.
              inputStyle={css('text-18 text-center', isBrowser && { textTransform: 'uppercase' })}
            />
          </View>
        ))}
      </View>
      <View style="row gap-12">
        <Button size="xxl" type="tertiary" onPress={onCancel}>
          取消
        </Button>
        <Button size="xxl" disabled={!number} onPress={() => onConfirm(number, written)}>
          确认
        </Button>
      </View>
    </FieldsCard>
  )
}
