import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

/** On phones a text box grows with its text by itself. */
export const useTextHeight = (
  _inputRef: RefObject<TextInput | null>,
  _isGrowing: boolean,
  _text: string,
  _isNarrowed: boolean,
) => undefined
