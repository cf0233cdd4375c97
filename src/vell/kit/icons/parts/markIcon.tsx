import { memo } from 'react'
import { Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'
import type { Own } from './lineIcon'

/** A line icon whose inner mark can have a colour of its own. */
export function markIcon(
  frame: string,
  mark: string,
  { patternColor: markColor = 'currentColor', ...own }: Own & { patternColor?: string } = {},
) {
  const lines = <Path d={frame} />
  return memo(function Icon({ patternColor = markColor, ...props }: IconProps) {
    return (
      <Drawing {...pen} {...own} {...props}>
        {lines}
        <Path d={mark} stroke={patternColor} />
      </Drawing>
    )
  })
}
