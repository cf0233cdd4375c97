/*
 * Fills a head and shoulders in the current colour, on a canvas of 24 by 25, which keeps the box
 * slightly taller than wide.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconUserFilled(props: IconProps) {
  return (
    <Drawing {...pen} canvas={[24, 25]} {...props}>
      <Path d="M12 3.1a5 5 0 1 0 0 10 5 5 0 1 0 0-10zm-8 18a8 8 0 0 1 16 0z" fill="currentColor" />
    </Drawing>
  )
}
