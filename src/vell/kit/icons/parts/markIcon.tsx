import { memo } from 'react'
import { Path } from 'react-native-svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'

/** A line icon whose inner mark can have a colour of its own. */
export function markIcon(frame: string, mark: string) {
  const lines = <Path d={frame} />
  return memo(function Icon({ patternColor = 'currentColor', ...props }: IconProps) {
    return (
      <Drawing {...pen} {...props}>
        {lines}
        <Path d={mark} stroke={patternColor} />
      </Drawing>
    )
  })
}
