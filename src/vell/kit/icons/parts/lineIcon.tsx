import { memo } from 'react'
import { Path } from '@/kit/svg'
import type { StylePart } from '../../css'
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

/** What an icon sets for itself: its size when the user names none, and its colour. */
export type Own = { size?: number; look?: StylePart }

/** An icon of lines in the current colour. */
export function lineIcon(lines: string, own: Own = {}) {
  const shape = <Path d={lines} />
  return memo(function Icon(props: IconProps) {
    return (
      <Drawing {...pen} {...own} {...props}>
        {shape}
      </Drawing>
    )
  })
}
