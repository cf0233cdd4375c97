import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Keyboard, TextInput } from 'react-native'
import { css } from '@/kit/css'
import { useFocus, useIsStillFocused } from '@/kit/hooks/useFocus'
import { useInterval } from '@/kit/hooks/useInterval'
import { useLater } from '@/kit/hooks/useLater'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

export const CODE_LENGTH = 6
export const DEFAULT_BLINKING_SPEED = 500
export const DEFAULT_CURSOR_SYMBOL = '|'

function Cursor() {
  const [isShown, setIsShown] = useState(true)
  useInterval(() => setIsShown(!isShown), DEFAULT_BLINKING_SPEED)
  return <Text style="text-brand-1 text-24">{isShown ? DEFAULT_CURSOR_SYMBOL : ''}</Text>
}

export type CodeInputHandle = {
  /** For a code that was refused: it stays to be seen, and the next key begins another one. */
  focus(): void
}

type Props = {
  ref?: Ref<CodeInputHandle>
  value: string
  onChange: (code: string) => void
  onFinish?: (code: string) => void
}

/** Six cells over one input. Pressing a cell clears the code from there on. */
export function CodeInput({ ref, value, onChange, onFinish }: Props) {
  const input = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  const hasFocus = useRef(false)
  // What was typed last: with the sixth digit the field loses the focus, before `value` holds that digit.
  const typed = useRef(value)
  const finished = useRef('')
  const isStillFocused = useIsStillFocused()
  const later = useLater()

  /**
   * Android ignores a field that asks for the focus under a dialog. After Back has closed the keyboard the field still has
   * the focus, so it has to lose it before it can ask for both again.
   */
  const focus = () => {
    if (!hasFocus.current || !Keyboard.isVisible()) input.current?.blur()
    input.current?.focus()
  }
  useImperativeHandle(ref, () => ({ focus }))

  // Takes the focus back after the dialog for the picture code, which phones close a little later than they report.
  useFocus(() => {
    const before = typed.current
    const comeBack = () => {
      // Who has typed since then had the focus: he has left the field himself.
      const isWaiting = typed.current === before && before.length < CODE_LENGTH
      if (!hasFocus.current && isStillFocused() && isWaiting) focus()
    }
    for (const pause of [100, 300, 900]) later(pause, comeBack)
  })

  const put = (code: string) => {
    typed.current = code
    finished.current = ''
    onChange(code)
  }
  const change = (text: string) => {
    const digits = text.replace(/\D/g, '')
    // What is too much for this code begins another one.
    const isOther = digits.length > CODE_LENGTH && digits.startsWith(typed.current)
    const code = digits.slice(isOther ? typed.current.length : 0).slice(0, CODE_LENGTH)
    put(code)
    if (code.length === CODE_LENGTH) input.current?.blur()
  }
  const turn = (isIn: boolean) => {
    hasFocus.current = isIn
    setIsFocused(isIn)
  }
  const blur = () => {
    turn(false)
    if (typed.current.length < CODE_LENGTH || typed.current === finished.current) return
    finished.current = typed.current
    onFinish?.(typed.current)
  }

  return (
    <View style="row justify-between">
      <TextInput
        ref={input}
        aria-label="验证码"
        autoFocus
        value={value}
        onChangeText={change}
        inputMode="numeric"
        inputAccessoryViewButtonLabel="完成"
        autoComplete="one-time-code"
        caretHidden
        onFocus={() => turn(true)}
        onBlur={blur}
        style={css('absolute left-0 top-0 width-100% height-48 opacity-0.01 no-outline')}
      />
      {Array.from({ length: CODE_LENGTH }, (_, index) => {
        const isCurrent = isFocused && index === value.length
        const isNext = isFocused && index === value.length % CODE_LENGTH
        return (
          <Touchable
            key={index}
            effectless
            keyboardPreserved
            tabIndex={-1}
            aria-hidden
            onPress={() => {
              put(value.slice(0, index))
              focus()
            }}
            style={css(
              'width-44 height-48 items-center justify-center border-solid border-bottom-1.5',
              isNext ? 'border-bottom-primary' : 'border-bottom-line-2',
            )}
          >
            {isCurrent ? <Cursor /> : <Text style="text-1 text-28 text-500">{value[index] ?? ''}</Text>}
          </Touchable>
        )
      })}
    </View>
  )
}
