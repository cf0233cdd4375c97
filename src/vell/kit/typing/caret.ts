import type { TextInput, TextInputChangeEvent } from 'react-native'

/** Where the caret stands after a change. */
export const readCaret = (_input: TextInput | null, { nativeEvent }: TextInputChangeEvent) =>
  (nativeEvent as unknown as { selection: { end: number } }).selection.end

export const placeCaret = (input: TextInput | null, caret: number) => input?.setSelection(caret, caret)

/** Phones keep the caret in its place by themselves. */
export const keepCaret = (_input: TextInput | null) => undefined
