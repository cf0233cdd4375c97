import type { TextInput } from 'react-native'

/** Phones select a number by themselves, and tell what was typed or pasted only once it stands there. */
export const startNumber = (
  _input: TextInput | null,
  _isSelected: boolean,
  _isTaken: (typed: string, before: string) => boolean,
): (() => void) | undefined => undefined
