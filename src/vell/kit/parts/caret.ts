import type { TextInput } from 'react-native'

/** Phones tell the caret by an event only, which comes after the text. */
export const readCaret = (_input: TextInput | null, reckoned: number): number | null => reckoned

export const placeCaret = (input: TextInput | null, caret: number) => input?.setSelection(caret, caret)

/** A phone's system takes care of texts that its keyboard is still composing. */
export const isComposing = (_event: unknown) => false
export const onComposed = (_input: TextInput | null, _tell: (text: string) => void) => undefined
