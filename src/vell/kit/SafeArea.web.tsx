import { useState, type ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** Mostly nothing: a browser shows the page beside the edges that the phone keeps for itself. */
function readInsets() {
  const style = getComputedStyle(document.documentElement)
  const edge = (side: string) => parseFloat(style.getPropertyValue(`--edge-${side}`)) || 0
  return { top: edge('top'), right: edge('right'), bottom: edge('bottom'), left: edge('left') }
}

/** Tells the screens how much of each edge the browser leaves to the phone. */
export function SafeArea({ children }: { children: ReactNode }) {
  const [insets] = useState(readInsets)
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
}
