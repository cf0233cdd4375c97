import type { TextInput } from 'react-native'

/** Phones tell the caret by their events only. */
export const readCaret = (_input: TextInput | null, reckoned: number): number | null => reckoned

export const placeCaret = (input: TextInput | null, caret: number) => input?.setSelection(caret, caret)

/** Phones don't tell what their keyboard is still composing. */
export const composedIn = (_event: unknown): string | undefined => undefined
export const onComposed = (_input: TextInput | null, _tell: (text: string) => void) => undefined
