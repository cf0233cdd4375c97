import type { KeyboardEvent as ReactKeyboardEvent } from 'react'

const line = 40 // pixels
const page = 0.875 // of the height: what stood at one end is still in sight at the other

type Way = (height: number, whole: number) => number

/** So far each key scrolls, as browsers do it. */
const ways: Record<string, Way | undefined> = {
  ArrowUp: () => -line,
  ArrowDown: () => line,
  PageUp: (height) => -height * page,
  PageDown: (height) => height * page,
  ' ': (height) => height * page,
  Home: (_, whole) => -whole,
  End: (_, whole) => whole,
}

function scrollsDown(element: Element) {
  if (element.scrollHeight <= element.clientHeight + 1) return false // heights are rounded
  const { overflowY, visibility } = getComputedStyle(element)
  return /auto|scroll/.test(overflowY) && visibility === 'visible'
}

let clicked: Element | undefined

function noteScroller({ target }: Event) {
  let at = target instanceof Element ? target : null
  while (at && !scrollsDown(at)) at = at.parentElement
  clicked = at ?? clicked
}
addEventListener('mousedown', noteScroller, true)

/** How much of an element shows in the frame around it. */
function sizeInSight(element: Element, frame: Element) {
  const [inner, outer] = [element.getBoundingClientRect(), frame.getBoundingClientRect()]
  const width = Math.min(inner.right, outer.right) - Math.max(inner.left, outer.left)
  const height = Math.min(inner.bottom, outer.bottom) - Math.max(inner.top, outer.top)
  return Math.max(0, width) * Math.max(0, height)
}

/**
 * A click on a text gives the focus to the frame of its screen or dialog, where a browser finds nothing to scroll: keys
 * pressed there scroll what was last clicked in, or else the largest part.
 */
export function scrollByKeys(event: KeyboardEvent | ReactKeyboardEvent, frame: Element) {
  const { key, shiftKey, ctrlKey, altKey, metaKey } = event
  const way = ways[key]
  if (!way || event.target !== frame || ctrlKey || altKey || metaKey) return
  if (shiftKey && key !== ' ') return // selects text

  const sizes = new Map<Element, number>()
  for (const element of frame.querySelectorAll('*'))
    if (scrollsDown(element)) sizes.set(element, sizeInSight(element, frame))
  const [largest] = [...sizes].filter(([, size]) => size).sort(([, one], [, other]) => other - one)
  const scroller = clicked && sizes.get(clicked) ? clicked : largest?.[0]
  if (!scroller) return
  event.preventDefault()
  const { clientHeight, scrollHeight } = scroller
  scroller.scrollBy(0, way(clientHeight, scrollHeight) * (shiftKey ? -1 : 1))
}
