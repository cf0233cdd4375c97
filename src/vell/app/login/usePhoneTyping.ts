import { useLayoutEffect, useRef, useState, type RefObject } from 'react'
import type { TextInput, TextInputChangeEvent } from 'react-native'
import { useComposition } from '@/kit/hooks/useComposition'
import { placeCaret, readCaret } from '@/kit/typing/caret'
import { PHONE_LENGTH, phoneNumberIn, telOf } from '@/services/phoneNumber'
import { grouped, phoneSeparated } from './phone'

/** What typing makes of a number whose digits stand in groups, and where its caret belongs. */
export function typedPhone(before: string, typed: string, caret: number, isForward = false) {
  // Texts that a phone fills in by itself come with a caret of 0.
  const end = caret === 0 && typed.length > before.length ? typed.length : caret
  let [left, right] = [typed.slice(0, end), typed.slice(end)]
  const isKey = left.slice(0, -1) + right === before
  const isBlankGone = typed.length < before.length && telOf(typed) === telOf(before)
  const whole = phoneNumberIn(left)

  if (whole && !isKey) [left, right] = [whole, '']
  // Grouping would bring a deleted blank back: so the digit beside it goes.
  else if (isBlankGone && isForward) right = right.slice(1)
  // In a complete number a further digit is left out, or it would push out the last one.
  else if (isBlankGone || (isKey && telOf(typed).length > PHONE_LENGTH)) left = left.slice(0, -1)
  return { text: phoneSeparated(left + right), caret: grouped(telOf(left)).length }
}

/** Groups the digits as they are typed; the caret stays behind the same digit. */
export function usePhoneTyping(
  input: RefObject<TextInput | null>,
  value: string,
  tell: (text: string) => void,
) {
  const shown = grouped(value)
  const change = useRef<TextInputChangeEvent>(null)
  const [typed, setTyped] = useState<{ caret: number }>()
  useLayoutEffect(() => {
    if (typed) placeCaret(input.current, typed.caret)
  }, [typed, input])

  const composition = useComposition(shown, (text) => {
    const { inputType } = change.current!.nativeEvent as { inputType?: string }
    const caret = readCaret(input.current, change.current!)
    const next = typedPhone(shown, text, caret, inputType === 'deleteContentForward')
    setTyped(next)
    tell(next.text)
  })
  return {
    value: composition.value,
    onChange(event: TextInputChangeEvent) {
      change.current = event
      composition.change(event.nativeEvent.text)
    },
  }
}
