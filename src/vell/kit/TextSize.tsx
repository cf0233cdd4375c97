import { createContext, useContext, type ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'

/** How much larger than designed texts are drawn. */
export const TextGrowth = createContext(1)

/**
 * The screen's pixels for each point. They change when a phone is folded, or in its display settings, and Android goes on
 * drawing a text in the old size until one of its properties changes, too. So each `Text` passes them on in a property that
 * has no effect of its own.
 */
export const PixelDensity = createContext(1)

/** Whether texts need more room than they were given. */
export const useLargeTexts = () => useContext(TextGrowth) > 1.1

/** Lets the texts in it grow with the phone's text size, but no further than the screens hold. */
export function TextSize({ children }: { children: ReactNode }) {
  const { fontScale, scale } = useWindowDimensions()
  return (
    <PixelDensity value={scale}>
      <TextGrowth value={Math.min(fontScale, 1.3)}>{children}</TextGrowth>
    </PixelDensity>
  )
}
