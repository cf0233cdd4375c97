import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import type { TextInput, TextInputChangeEvent } from 'react-native'
import { typedPhone, usePhoneTyping } from './usePhoneTyping'

/** A phone's box with a caret, "|". */
function openBox(start: string) {
  let caret = start.indexOf('|')
  const box = { setSelection: (offset: number) => (caret = offset) }
  const input = { current: box as unknown as TextInput }
  const { result } = renderHook(() => {
    const [text, setText] = useState(start.replace('|', ''))
    return usePhoneTyping(input, text, setText)
  })
  // As on a phone, the event tells where the key has left the caret, not where the app moves it afterwards.
  const write = (text: string, end: number) =>
    act(() => {
      caret = end
      const nativeEvent = { text, selection: { start: end, end } }
      result.current.onChange({ nativeEvent } as unknown as TextInputChangeEvent)
    })
  return (keys: string) => {
    const text = result.current.value
    if (keys === '<') write(text.slice(0, caret - 1) + text.slice(caret), caret - 1)
    else write(text.slice(0, caret) + keys + text.slice(caret), caret + keys.length)
    return `${result.current.value.slice(0, caret)}|${result.current.value.slice(caret)}`
  }
}

const pasted = '+86 139 0000 0013'

test.each([
  ['138 0002| 0001', ['<', '5'], '138 0005| 0001'],
  ['138 000| 001', ['0', '2'], '138 0000 2|001'],
  ['138 |0002', ['<'], '13|0 002'],
  ['138 0002 |0001', ['<', '<', '7'], '138 007|0 001'],
  ['1|', ['3', '8', '<', '<'], '1|'],
  ['138 0002| 0001', ['5'], '138 0002| 0001'],
  ['138 0002 0001|', [pasted], '139 0000 0013|'],
  ['138 0|002 0001', [pasted, '<'], '139 0000 001|'],
  ['1|', ['13900000013'], '139 0000 0013|'],
])('the caret in %s, then %j, make %s', (start, keys, end) => {
  const write = openBox(start)
  expect(keys.map(write).at(-1)).toBe(end)
})

test('a number pasted over a selected one takes its place, also where it is just one character longer', () => {
  const pasted = '86 13900000013'
  expect(typedPhone('138 0002 0001', pasted, pasted.length).text).toBe('139 0000 0013')
})
