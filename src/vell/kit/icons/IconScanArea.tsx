/*
 * Draws four rounded corner brackets and leaves the sides between them open.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** The frame that a code is held into. */
export function IconScanArea(props: IconProps) {
  // The path keeps 2 units from the edge, half of its stroke width of 4, so the stroke touches the
  // edge without being cut off.
  return (
    <Drawing canvas={240} look="text-white" {...props}>
      <Path
        d="M2 42V14A12 12 0 0 1 14 2h28M198 2h28a12 12 0 0 1 12 12v28M238 198v28a12 12 0 0 1-12 12h-28M42 238H14a12 12 0 0 1-12-12v-28"
        fill="none"
        stroke="currentColor"
        strokeWidth={4}
        strokeLinecap="round"
      />
    </Drawing>
  )
}
