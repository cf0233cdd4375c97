import type { ReactNode } from 'react'
import { css } from './css'
import Svg from './svg'
import { View } from './View'

/** A drawing 375 units wide behind the top of a screen. It reaches both edges, however wide that is. */
export const Backdrop = ({ height, children }: { height: number; children: ReactNode }) => (
  // On phones `width: 100%` of an absolute box leaves out its parent's padding, so this box is held by both edges.
  <View style={`absolute top-0 left-0 right-0 height-${height}`}>
    <Svg
      viewBox={`0 0 375 ${height}`}
      preserveAspectRatio="xMidYMin slice"
      style={css('width-100% height-100%')}
      aria-hidden
    >
      {children}
    </Svg>
  </View>
)
