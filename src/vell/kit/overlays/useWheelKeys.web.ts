import { useEffect, useEffectEvent } from 'react'
import type { RefObject } from 'react'
import type { View } from 'react-native'

const keys: Record<string, number | undefined> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
}
const pixelsPerRow = 40

/** Turns by so many rows with the mouse wheel and the keyboard. */
export function useWheelKeys(frame: RefObject<View | null>, turnBy: (rows: number) => void) {
  const turn = useEffectEvent(turnBy)

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement | null
    if (!node) return
    node.style.setProperty('touch-action', 'none') // else the page takes the finger's move for its own scrolling
    let rest = 0
    const onWheel = (event: WheelEvent) => {
      event.preventDefault()
      if (rest * event.deltaY < 0) rest = 0
      // A mouse tells of one notch as 100 pixels or more.
      rest += Math.max(-pixelsPerRow, Math.min(pixelsPerRow, event.deltaY))
      const rows = Math.trunc(rest / pixelsPerRow)
      rest -= rows * pixelsPerRow
      if (rows) turn(rows)
    }
    const onKeyDown = (event: KeyboardEvent) => {
      const rows = keys[event.key]
      if (!rows) return
      event.preventDefault()
      turn(rows)
    }
    node.addEventListener('wheel', onWheel, { passive: false })
    node.addEventListener('keydown', onKeyDown)
    return () => {
      node.removeEventListener('wheel', onWheel)
      node.removeEventListener('keydown', onKeyDown)
    }
  }, [frame])
}
