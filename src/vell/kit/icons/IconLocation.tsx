/*
 * Draws a map pin standing on a sheet, whose back edge stays open where the pin passes in front.
 * The pin's head and its inner circle share the centre (8, 5.33).
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconLocation(props: IconProps) {
  // Shown at 24, the 16-unit canvas grows by 1.5 and the stroke to 1.6.
  return (
    <Drawing {...pen} canvas={16} size={24} strokeWidth={1.06667} {...props}>
      <Path d="M12 5.33c0 2.41-2.58 4.96-3.6 5.87a.7.7 0 0 1-.8 0C6.58 10.29 4 7.74 4 5.33a4 4 0 0 1 8 0M2.98 10h-.13a.7.7 0 0 0-.64.5l-.74 2.9a1 1 0 0 0 .97 1.27h11.12a1 1 0 0 0 .97-1.27l-.74-2.9a.7.7 0 0 0-.64-.5h-.13M8 4a1.33 1.33 0 1 0 0 2.67A1.33 1.33 0 1 0 8 4z" />
    </Drawing>
  )
}
