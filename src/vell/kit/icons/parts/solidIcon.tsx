import { memo } from 'react'
import { Path } from 'react-native-svg'
import { styleVariables } from '../../css'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'
import type { Own } from './lineIcon'

type Options = Own & { patternColor?: string }

/** A shape filled in the current colour, and a mark of lines on it in `patternColor`. */
export function solidIcon(shape: string, mark?: string, { patternColor, ...own }: Options = {}) {
  const ground = <Path d={shape} fill="currentColor" />
  return memo(function Icon({ patternColor: ink, ...props }: IconProps) {
    return (
      <Drawing {...pen} {...own} {...props}>
        {ground}
        {mark ? <Path d={mark} stroke={ink ?? patternColor ?? styleVariables.colorWhite} /> : null}
      </Drawing>
    )
  })
}
