import { useEffect, useLayoutEffect } from 'react'
import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

const waiting = new Set<HTMLTextAreaElement>()
/** How wide each box was when it was last measured; 0 out of sight. */
const widths = new WeakMap<Element, number>()

/** Fits all waiting boxes at once: one by one, each would have the browser lay out the whole form again. */
function fitAll() {
  const boxes = [...waiting]
  waiting.clear()
  for (const box of boxes) box.style.height = 'auto'
  const heights = boxes.map((box) => box.scrollHeight)
  for (const box of boxes) widths.set(box, box.offsetWidth)
  boxes.forEach((box, index) => {
    // In a page out of sight there is nothing to measure.
    if (heights[index]) box.style.height = `${heights[index]}px`
  })
}

/**
 * A turned window gives a text other lines. Its box is fitted in the next frame: at once, the browser would report a loop.
 */
const turned = new ResizeObserver((entries) => {
  const boxes = entries.map(({ target }) => target as HTMLTextAreaElement)
  const changed = boxes.filter((box) => box.offsetWidth && box.offsetWidth !== widths.get(box))
  if (changed.length && !waiting.size) requestAnimationFrame(fitAll)
  changed.forEach((box) => waiting.add(box))
})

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
  useEffect(() => {
    const box = inputRef.current as unknown as HTMLTextAreaElement | null
    if (!isGrowing || !box) return
    turned.observe(box)
    return () => turned.unobserve(box)
  }, [inputRef, isGrowing])
}
