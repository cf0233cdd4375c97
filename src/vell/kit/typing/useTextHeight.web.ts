import { useLayoutEffect } from 'react'
import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

const waiting = new Set<HTMLTextAreaElement>()

/** Fits all waiting boxes at once: one by one, each would have the browser lay out the whole form again. */
function fitAll() {
  const boxes = [...waiting]
  waiting.clear()
  for (const box of boxes) box.style.height = 'auto'
  const heights = boxes.map((box) => box.scrollHeight)
  boxes.forEach((box, index) => {
    // In a page out of sight there is nothing to measure.
    if (heights[index]) box.style.height = `${heights[index]}px`
  })
}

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
    if (!waiting.size) queueMicrotask(fitAll) // still before anything is drawn
    waiting.add(box)
  }, [inputRef, isGrowing, text, isNarrowed])
}
