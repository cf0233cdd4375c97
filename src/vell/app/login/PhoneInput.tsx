import { useRef, useState } from 'react'
import { TextInput } from 'react-native'
import { css } from '@/kit/css'
import { fieldColors, oneLine } from '@/kit/typing/fieldLook'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { usePhoneTyping } from './usePhoneTyping'

type Props = {
  value: string
  placeholder: string
  onChange: (text: string) => void
  /** The keyboard's Enter. */
  onSubmit?: () => void
}

export function PhoneInput({ value, placeholder, onChange, onSubmit }: Props) {
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  const typing = usePhoneTyping(input, value, onChange)
  const look = css('flex-1 min-width-0 height-56 text-1 text-18 text-500 no-outline')

  return (
    <View
      style={css(
        'row items-center height-56 ph-16 bg-fill-1 rounded-12 border-1 border-solid',
        isFocused ? 'border-primary' : 'border-fill-1',
      )}
    >
      <Text style="text-1 text-18 text-500">+86</Text>
      <View style="width-1 height-20 bg-line-2 mh-12" />
      <TextInput
        aria-label="手机号"
        {...typing}
        ref={input}
        placeholder={placeholder}
        {...fieldColors}
        keyboardType="number-pad"
        inputAccessoryViewButtonLabel="完成"
        maxFontSizeMultiplier={1.3}
        autoComplete="tel"
        onSubmitEditing={onSubmit}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={css(look, oneLine(look))}
      />
    </View>
  )
}
