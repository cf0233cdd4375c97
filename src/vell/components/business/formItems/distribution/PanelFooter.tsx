import type { ReactNode } from 'react'
import { View } from '@/kit/View'

/** The button under a sheet's list. */
export const PanelFooter = ({ children }: { children: ReactNode }) => (
  <View style="row flex-none ph-16 pv-8 border-top-0.5 border-line-1">{children}</View>
)
