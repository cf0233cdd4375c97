import { memo } from 'react'
import { Circle, Path } from 'react-native-svg'
import { styleVariables } from '../../css'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'

type Disc = {
  canvas: number | readonly [width: number, height: number]
  radius: number
  /** The current colour when left out. */
  ground?: string
}
type Mark = { fill: string } | { lines: string; width: number }

/** A disc in the middle of its canvas, with a mark in `patternColor`. */
export function discIcon({ canvas, radius, ground = 'currentColor' }: Disc, mark: Mark) {
  const [width, height] = typeof canvas === 'number' ? [canvas, canvas] : canvas
  const disc = <Circle cx={width / 2} cy={height / 2} r={radius} fill={ground} />
  return memo(function Icon({ patternColor = styleVariables.colorPrimary, ...props }: IconProps) {
    return (
      <Drawing canvas={canvas} look="text-fill-2" {...props}>
        {disc}
        {'fill' in mark ? (
          <Path d={mark.fill} fill={patternColor} />
        ) : (
          <Path d={mark.lines} {...pen} stroke={patternColor} strokeWidth={mark.width} />
        )}
      </Drawing>
    )
  })
}
