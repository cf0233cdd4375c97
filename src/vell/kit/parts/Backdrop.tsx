import type { ReactNode } from 'react'
import { css } from '../css'
import Svg from '../svg'

/** A drawing 375 units wide behind the top of a screen. It reaches both edges, however wide that is. */
export const Backdrop = ({ height, children }: { height: number; children: ReactNode }) => (
  <Svg
    viewBox={`0 0 375 ${height}`}
    preserveAspectRatio="xMidYMin slice"
    style={css(`absolute top-0 left-0 width-100% height-${height}`)}
    aria-hidden
  >
    {children}
  </Svg>
)
