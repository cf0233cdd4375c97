/*
 * Makes icons of a disc and a mark that is either filled or drawn in lines. The disc is built once
 * per icon; the mark's ink is worked out at each render, as it depends on the user's colour and
 * style.
 */
import { memo } from 'react'
import { Circle, Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'
import { markInk } from './markInk'

const look = 'text-fill-2'

type Disc = {
  canvas: number | readonly [width: number, height: number]
  radius: number
  /** The current colour when left out. */
  ground?: string
}
type Mark = { fill: string } | { lines: string; width: number }

/** A disc in the middle of its canvas, with a mark in `patternColor`. */
export function discIcon({ canvas, radius, ground }: Disc, mark: Mark) {
  const [width, height] = typeof canvas === 'number' ? [canvas, canvas] : canvas
  const disc = <Circle cx={width / 2} cy={height / 2} r={radius} fill={ground ?? 'currentColor'} />
  return memo(function Icon({ patternColor, ...props }: IconProps) {
    // A fixed ground decides the ink by itself, since the user's colour doesn't change that disc.
    // Otherwise the colour that the disc will inherit decides.
    const ink = patternColor ?? markInk(ground ? { color: ground } : props, look)
    return (
      <Drawing canvas={canvas} look={look} {...props}>
        {disc}
        {'fill' in mark ? (
          <Path d={mark.fill} fill={ink} />
        ) : (
          <Path d={mark.lines} {...pen} stroke={ink} strokeWidth={mark.width} />
        )}
      </Drawing>
    )
  })
}
