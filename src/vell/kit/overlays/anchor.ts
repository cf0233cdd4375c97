import type { RefObject } from 'react'
import type { View } from 'react-native'

export type Rect = { x: number; y: number; width: number; height: number }
export type ViewRef = RefObject<View | null>

/** Lies exactly under the layers, which in a wide browser window don't start at the window's edge. */
export const hostFrame: ViewRef = { current: null }

/** Where a view lies, as the layers count; answers later. */
export function measureAnchor(
  anchor: View,
  relativeTo: View | null | undefined,
  onMeasured: (rect: Rect) => void,
) {
  const origin = { x: 0, y: 0 }
  const base = relativeTo ?? hostFrame.current
  base?.measureInWindow((x, y) => Object.assign(origin, { x, y }))
  anchor.measureInWindow((x, y, width, height) =>
    onMeasured({ x: x - origin.x, y: y - origin.y, width, height }),
  )
}
