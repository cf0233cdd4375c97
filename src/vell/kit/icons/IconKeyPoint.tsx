/*
 * Draws a star below a short bar on a rounded square. `patternColor` paints the square, while the
 * star and bar follow the current text colour.
 */
import { Path, Rect } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

export function IconKeyPoint({ patternColor = styleVariables.colorWhite, ...props }: IconProps) {
  // `patternColor` is taken out of the props first, so the spread doesn't hand it on to `Drawing`.
  return (
    <Drawing strokeWidth={1.6} strokeLinejoin="round" {...props}>
      <Rect x={2} y={2} width={20} height={20} rx={5} fill={patternColor} stroke={patternColor} />
      <Path
        d="M8.5 5.5h7M12 9.2l1.6 3.2 3.5.5-2.55 2.5.6 3.5L12 17.25 8.85 18.9l.6-3.5L6.9 12.9l3.5-.5z"
        fill="none"
        stroke="currentColor"
        strokeLinecap="square"
      />
    </Drawing>
  )
}
