/*
 * Draws a white bell with a curved clapper on an orange disc, which spans the whole 60-unit
 * canvas.
 */
import { Circle, Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconHomeNotice(props: IconProps) {
  // The disc sets `stroke="none"` because an inherited stroke would widen it past the edge of the
  // canvas.
  return (
    <Drawing {...pen} canvas={60} {...props}>
      <Circle cx={30} cy={30} r={30} fill="#FF8145" stroke="none" />
      <Path
        d="M17.77 34.06a1.4 1.4 0 0 0 1.03 2.34h22.4a1.4 1.4 0 0 0 1.04-2.34c-1.87-1.92-3.84-3.96-3.84-10.26a8.4 8.4 0 0 0-16.8 0c0 6.3-1.98 8.34-3.83 10.26z"
        fill="#FFF"
        stroke="#FFF"
        strokeWidth={2.2}
      />
      <Path d="M26.5 42.4a4.5 4.5 0 0 0 7 0" stroke="#FFF" strokeWidth={2.6} />
    </Drawing>
  )
}
