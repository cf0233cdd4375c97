import { useLayoutEffect } from 'react'
import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

/** Makes a browser's text box as high as its text. `isNarrowed`: something beside it takes room. */
export function useTextHeight(
  inputRef: RefObject<TextInput | null>,
  isGrowing: boolean,
  text: string,
  isNarrowed: boolean,
) {
  useLayoutEffect(() => {
    const box = inputRef.current as unknown as HTMLTextAreaElement | null
    if (!isGrowing || !box) return
    box.style.height = 'auto'
    // In a page out of sight there is nothing to measure.
    if (box.scrollHeight) box.style.height = `${box.scrollHeight}px`
  }, [inputRef, isGrowing, text, isNarrowed])
}
