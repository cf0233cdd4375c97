import { createContext, useContext, type ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'

/** How much larger than designed texts are drawn. */
export const TextGrowth = createContext(1)

/**
 * The screen's pixels for each point. Android draws texts as large as it did before these change, as in the phone's display
 * settings or when it is folded, until one of their own properties changes too: texts hand it on as one that does nothing.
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
