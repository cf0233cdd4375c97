import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { View } from '@/kit/View'

/** The button at the foot of a sheet, however short the list above it. */
export const PanelFooter = ({ children }: { children: ReactNode }) => (
  <View style={css('row flex-none ph-12 pv-8 border-top-0.5 border-line-1', { marginTop: 'auto' })}>
    {children}
  </View>
)
