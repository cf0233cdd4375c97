import { memo } from 'react'
import { Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { pen } from './lineIcon'
import type { Own } from './lineIcon'
import { markInk } from './markInk'

/** A shape filled in the current colour, and a mark of lines on it in `patternColor`. */
export function solidIcon(shape: string, mark?: string, own: Own = {}) {
  const ground = <Path d={shape} fill="currentColor" />
  return memo(function Icon({ patternColor, ...props }: IconProps) {
    return (
      <Drawing {...pen} {...own} {...props}>
        {ground}
        {mark ? <Path d={mark} stroke={patternColor ?? markInk(props, own.look ?? 'text-1')} /> : null}
      </Drawing>
    )
  })
}
