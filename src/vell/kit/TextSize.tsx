import { createContext, useContext, type ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'

/** How much larger than designed texts are drawn. */
export const TextGrowth = createContext(1)

/** Whether texts need more room than they were given. */
export const useLargeTexts = () => useContext(TextGrowth) > 1.1

/** Lets the texts in it grow with the phone's text size, but no further than the screens hold. */
export function TextSize({ children }: { children: ReactNode }) {
  const { fontScale } = useWindowDimensions()
  return <TextGrowth value={Math.min(fontScale, 1.3)}>{children}</TextGrowth>
}
