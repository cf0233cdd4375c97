/*
 * Draws a card's ground and its thick strokes from `lines`, then the children over them. The
 * remaining properties go to the root, so the card is sized like other icons.
 */
import type { ReactNode } from 'react'
import { Path, Rect } from '@/kit/svg'
import { styleVariables } from '../../css'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'

const { colorBrand3, colorBrand4, colorBrand5 } = styleVariables

/** One side of an identity card. */
export function IdCard({ lines, children, ...props }: IconProps & { lines: string; children: ReactNode }) {
  // The outline is 2 wide and reaches 1 beyond the Rect: 1 + 118 + 1 fills the 120.
  return (
    <Drawing canvas={[120, 76]} strokeLinecap="round" strokeLinejoin="round" {...props}>
      <Rect
        x={1}
        y={1}
        width={118}
        height={74}
        rx={8}
        fill={colorBrand5}
        stroke={colorBrand4}
        strokeWidth={2}
      />
      <Path d={lines} stroke={colorBrand4} strokeWidth={5} />
      {children}
    </Drawing>
  )
}

export const cardInk = colorBrand3
