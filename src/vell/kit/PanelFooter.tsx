import type { ReactNode } from 'react'
import { css } from './css'
import { View } from './View'

/** The buttons at the foot of a sheet, however little stands above them. */
export const PanelFooter = ({ children }: { children: ReactNode }) => (
  <View style={css('row flex-none gap-12 ph-12 pv-8 border-top-0.5 border-line-1', { marginTop: 'auto' })}>
    {children}
  </View>
)
