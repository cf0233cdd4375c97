/*
 * Checks that the caret keeps its place among the characters while the text around it is
 * reformatted. The first table drives the hook through a simulated box: each key changes the text,
 * the owner regroups it, and the hook may then move the box's caret. The second table calls the
 * caret rule directly, without rendering.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native'
import { caretIn } from '../parts/caretRules'
import { useSteadyCaret } from './useSteadyCaret'

/**
 * Groups of three, four and four digits; later digits are dropped, and trimming removes the spaces
 * of empty groups, so "1" stays "1".
 */
const grouped = (text: string) => {
  const digits = text.replace(/\D/g, '')
  return `${digits.slice(0, 3)} ${digits.slice(3, 7)} ${digits.slice(7, 11)}`.trim()
}

/** A phone's box with a caret, "|", whose owner shows digits in groups. */
function openBox(start: string) {
  let caret = start.indexOf('|')
  // The hook's own moves land in the same variable as the keys', so the result shows where the
  // caret ends.
  const box = { isFocused: () => true, setSelection: (offset: number) => (caret = offset) }
  const input = { current: box as unknown as TextInput }
  const { result } = renderHook(() => {
    const [text, setText] = useState(start.replace('|', ''))
    return useSteadyCaret({ input, text, isGrouped: true, onChangeText: (typed) => setText(grouped(typed)) })
  })
  const selection = () => ({ start: caret, end: caret })
  const tellCaret = () =>
    result.current.onSelectionChange({
      nativeEvent: { selection: selection() },
    } as TextInputSelectionChangeEvent)
  act(tellCaret)

  // As on a phone, the event tells where the key has left the caret, not where the app moves it afterwards.
  const write = (text: string, offset: number) =>
    act(() => {
      // Must come first, since both events read their selection from it.
      caret = offset
      const nativeEvent = { text, selection: selection() }
      result.current.onChange({ nativeEvent } as unknown as TextInputChangeEvent)
      result.current.onChangeText(text)
      tellCaret()
    })
  return (key: string) => {
    const text = result.current.value
    // Backspace may hit only a group space: "138 |0002" becomes "1380002" with the caret at 3, yet
    // the digit before must go, giving "13|0 002".
    if (key === '<') write(text.slice(0, caret - 1) + text.slice(caret), caret - 1)
    else write(text.slice(0, caret) + key + text.slice(caret), caret + 1)
    return `${result.current.value.slice(0, caret)}|${result.current.value.slice(caret)}`
  }
}

test.each([
  ['138 0002| 0001', '<5', '138 0005| 0001'],
  ['138 000| 001', '02', '138 0000 2|001'],
  ['138 |0002', '<', '13|0 002'],
  ['138 0002 |0001', '<<7', '138 007|0 001'],
  ['1|', '38<<', '1|'],
])('a phone keeps its caret: %s and "%s" make %s', (start, keys, end) => {
  const press = openBox(start)
  expect([...keys].map(press).at(-1)).toBe(end)
})

test.each([
  ['12a|34', '1234', '12|34'],
  ['q|rlo', 'QRLO', 'Q|RLO'],
  ['12345|67', '1,234,567', '1,234,5|67'],
  ['110|0', '100', '10|0'],
  ['  a|b', 'AB', 'A|B'],
])('the caret of %s stands in %s as %s', (typed, shown, expected) => {
  const caret = typed.indexOf('|')
  const offset = caretIn(shown, { text: typed.replace('|', ''), caret }, '100')
  expect(`${shown.slice(0, offset)}|${shown.slice(offset)}`).toBe(expected)
})
