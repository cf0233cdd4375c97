/*
 * Draws a white question mark inside a ring on a 20-unit canvas.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconHomeQuesWhite(props: IconProps) {
  // The path sets its own stroke colour and width, so values that props put on the drawing don't
  // change them.
  return (
    <Drawing {...pen} canvas={20} {...props}>
      <Path
        d="M10 1.67a8.33 8.33 0 1 0 0 16.66 8.33 8.33 0 1 0 0-16.66zM7.5 7.92a2.5 2.08 0 0 1 5 0c0 1.66-1.67 1.66-2.5 2.91m0 3.34h.03"
        stroke="#FFFFFF"
        strokeWidth={1.4}
      />
    </Drawing>
  )
}
