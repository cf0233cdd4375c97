/*
 * Makes icons of a white drawing on a coloured tile. The drawing is built once per icon, the tile
 * at each render, as its gradient needs an id of its own. `size` changes only the box; the canvas
 * stays 48.
 */
import { memo } from 'react'
import { G, Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'
import { Tile } from './Tile'

/**
 * The second colour of a pair, the darker end of the gradient, also draws the marks.
 */
const grounds = {
  yellow: ['#FFCF25', '#EDC01F'],
  orange: ['#FFA95C', '#F47A22'],
  red: ['#FF9185', '#EC5B4C'],
  purple: ['#9A91F2', '#6457D6'],
  blue: ['#6DB0FF', '#3A80EE'],
  teal: ['#45D0C4', '#17A99B'],
  green: ['#62CC92', '#2BA567'],
} as const

type Shapes = {
  /** Filled white. */
  solid?: string
  /** White lines. */
  lines?: string
  /** Lines in the tile's colour on what is filled. */
  marks?: string
}

/** A white drawing, made on a canvas of 24, on a coloured tile. */
export function tileIcon(
  ground: keyof typeof grounds,
  { solid, lines, marks }: Shapes,
  { corners, size = 48 }: { corners?: number; size?: number } = {},
) {
  const colors = grounds[ground]
  // Scaled by 1.2, the 24 units become 28.8, and 9.6 on either side makes 48. Marks come last, or
  // the solid shape would cover them.
  const drawing = (
    <G {...pen} transform="translate(9.6 9.6) scale(1.2)">
      {solid ? <Path d={solid} fill="#FFF" stroke="#FFF" /> : null}
      {lines ? <Path d={lines} stroke="#FFF" strokeWidth={2} /> : null}
      {marks ? <Path d={marks} stroke={colors[1]} /> : null}
    </G>
  )
  return memo(function Icon(props: IconProps) {
    return (
      <Drawing canvas={48} size={size} {...props}>
        <Tile colors={colors} corners={corners} />
        {drawing}
      </Drawing>
    )
  })
}
