import type { ReactNode } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** A browser shows the page beside the edges that the phone keeps for itself. */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={noInsets}>{children}</SafeAreaInsetsContext>
)
