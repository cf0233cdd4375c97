/*
 * Draws three rows, each a dot followed by a line.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconList(props: IconProps) {
  // The 16-unit canvas is shown at 24, a scale of 1.5, so the stroke comes out 1.6 wide.
  return (
    <Drawing {...pen} canvas={16} size={24} strokeWidth={1.06667} {...props}>
      <Path d="M2 3.33h.03M2 8h.03M2 12.67h.03m3.3-9.34H14M5.33 8H14m-8.67 4.67H14" />
    </Drawing>
  )
}
