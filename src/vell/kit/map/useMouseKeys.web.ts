/*
 * Lets a browser's wheel and keys steer the map's camera through listeners on the frame's own
 * element. The wheel puts each new view at once and lets the camera rest after a pause, while keys
 * fly to theirs. Both call `grab` before they move the camera.
 */
import { useEffect } from 'react'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { MapCamera } from './MapCamera'
import type { Spot } from './projection'

const step = 80
const ways: Record<string, Spot | undefined> = {
  ArrowLeft: { x: -step, y: 0 },
  ArrowRight: { x: step, y: 0 },
  ArrowUp: { x: 0, y: -step },
  ArrowDown: { x: 0, y: step },
}
const zooms: Record<string, number | undefined> = { '+': 1, '=': 1, '-': -1 }

/** Wheel and +/- keys zoom, the arrow keys move. */
export function useMouseKeys(frame: RefObject<View | null>, camera: MapCamera, isOn: boolean) {
  // Listens only while `isOn`; when that or the camera changes, the old listeners go before new
  // ones come.
  useEffect(() => {
    const node = frame.current as unknown as HTMLElement | null
    if (!node || !isOn) return
    let pause: ReturnType<typeof setTimeout> | undefined
    const onWheel = (event: WheelEvent) => {
      event.preventDefault()
      camera.grab()
      camera.stop()
      const { left, top, width, height } = node.getBoundingClientRect()
      const offset = { x: event.clientX - left - width / 2, y: event.clientY - top - height / 2 }
      // A trackpad's pinch arrives as small steps with the control key.
      camera.put(camera.zoomed(-event.deltaY / (event.ctrlKey ? 100 : 400), offset))
      clearTimeout(pause)
      // Each wheel event restarts the wait, so `rest` runs once, 150 ms after the last.
      pause = setTimeout(() => camera.rest(), 150)
    }
    const onKeyDown = (event: KeyboardEvent) => {
      // Keys pressed in something inside the map, and browser shortcuts such as Ctrl and +, keep
      // their own meaning.
      if (event.target !== node || event.ctrlKey || event.metaKey || event.altKey) return
      const [way, zoom] = [ways[event.key], zooms[event.key]]
      if (!way && !zoom) return
      event.preventDefault()
      camera.grab()
      if (way) camera.fly(camera.shifted(way), 150)
      else if (zoom) camera.fly(camera.zoomed(zoom), 200)
    }
    // `preventDefault` works on a wheel event only if the listener isn't passive; without it the
    // page would scroll along.
    node.addEventListener('wheel', onWheel, { passive: false })
    node.addEventListener('keydown', onKeyDown)
    return () => {
      clearTimeout(pause)
      node.removeEventListener('wheel', onWheel)
      node.removeEventListener('keydown', onKeyDown)
    }
  }, [frame, camera, isOn])
}
