import { css } from './css'
import { Drawing } from './icons/parts/Drawing'
import type { IconProps } from './icons/parts/Drawing'
import { Path } from './svg'

/** Says that a press leads on. It has no room around it, so that it ends where the content ends. */
export const Chevron = ({ style, ...props }: IconProps) => (
  <Drawing aria-hidden canvas={[8, 12]} {...props} style={css('text-3', style)}>
    <Path d="m2 1.1 4.9 4.9L2 10.9" fill="none" stroke="currentColor" strokeWidth={1.5} />
  </Drawing>
)
