import { memo } from 'react'
import { Path } from 'react-native-svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'

/** The pen of the whole family, on a canvas of 24. */
export const pen = {
  fill: 'none',
  stroke: 'currentColor',
  strokeWidth: 1.6,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

/** An icon of lines in the current colour. */
export function lineIcon(lines: string, size = 24) {
  const shape = <Path d={lines} />
  return memo(function Icon(props: IconProps) {
    return (
      <Drawing {...pen} size={size} {...props}>
        {shape}
      </Drawing>
    )
  })
}
