import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { PanResponder } from 'react-native'
import type { ScrollView } from 'react-native'

const closeUp = 2.5

/** React Native takes the element's own `scrollTo` for itself. */
const scroll = (frame: HTMLElement, left: number, top: number) =>
  Object.assign(frame, { scrollLeft: left, scrollTop: top })

/** Moves pages that are wider than their frame. */
function createPan() {
  let frame: HTMLElement | undefined
  let [left, top] = [0, 0]
  const { panHandlers } = PanResponder.create({
    // From the first touch on: a swiper around it takes every move that is still free.
    onStartShouldSetPanResponder: () => frame !== undefined && frame.scrollWidth > frame.clientWidth,
    onPanResponderGrant: () => {
      if (frame) [left, top] = [frame.scrollLeft, frame.scrollTop]
    },
    onPanResponderMove: (_, { dx, dy }) => frame && scroll(frame, left - dx, top - dy),
    // The frame's own scrolling would end the gesture, too.
    onPanResponderTerminationRequest: () => false,
  })
  return { panHandlers, follow: (next?: HTMLElement) => void (frame = next) }
}

/** As on phones, a double tap enlarges what lies under the finger, and another one makes it small again. */
export function useZoom() {
  const scroller = useRef<ScrollView>(null)
  const [scale, setScale] = useState(1)
  const [{ panHandlers, follow }] = useState(createPan)

  const toggle = useEffectEvent((frame: HTMLElement, { clientX, clientY }: MouseEvent) => {
    const next = scale === 1 ? closeUp : 1
    const { left, top } = frame.getBoundingClientRect()
    const [x, y] = [clientX - left, clientY - top]
    const growth = next / scale
    const [toLeft, toTop] = [(frame.scrollLeft + x) * growth - x, (frame.scrollTop + y) * growth - y]
    // A frame scrolls only as far as its pages already reach.
    flushSync(() => setScale(next))
    scroll(frame, toLeft, toTop)
  })
  useEffect(() => {
    const frame = scroller.current?.getScrollableNode() as HTMLElement | undefined
    follow(frame)
    const listener = (event: MouseEvent) => frame && toggle(frame, event)
    frame?.addEventListener('dblclick', listener)
    return () => frame?.removeEventListener('dblclick', listener)
  }, [follow])

  return { scroller, scale, panHandlers }
}
