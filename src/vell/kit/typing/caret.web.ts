import type { TextInput, TextInputChangeEvent } from 'react-native'

const boxOf = (input: TextInput | null) => input as unknown as HTMLInputElement

/** Where the caret stands after a change; the box itself knows it. */
export const readCaret = (input: TextInput | null, _change?: TextInputChangeEvent) =>
  boxOf(input).selectionEnd ?? 0

/** Waits until React has put the owner's text into the box, since that moves the caret to the end. */
export const placeCaret = (input: TextInput | null, caret: number) =>
  queueMicrotask(() => boxOf(input).setSelectionRange(caret, caret))

/** Keeps the caret before the same characters when the owner refuses what was typed, or writes it otherwise. */
export function keepCaret(input: TextInput | null) {
  const box = boxOf(input)
  const behind = box.value.length - readCaret(input)
  queueMicrotask(() => {
    const caret = Math.max(0, box.value.length - behind)
    if (box.selectionEnd !== caret) box.setSelectionRange(caret, caret)
  })
}
