/*
 * Draws a disc with a question mark cut out. The disc's outline runs clockwise and the mark's the
 * other way, so the nonzero fill rule leaves the mark as a hole.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

export function IconHelpCircleFilled(props: IconProps) {
  // A `look` in props replaces the dark default.
  return (
    <Drawing canvas={16} look={{ color: '#272622' }} {...props}>
      <Path
        d="M8 0a8 8 0 0 1 8 8 8 8 0 0 1-16 .26v-.48A8 8 0 0 1 8 0zm0 10.4a.8.8 0 0 0-.8.7v.2a.8.8 0 0 0 1.6 0v-.2a.8.8 0 0 0-.8-.7zm1.1-5.34a2.4 2.4 0 0 0-2.91.58.8.8 0 0 0 1.15 1.11l.14-.14a.8.8 0 0 1 .89-.12.8.8 0 0 1-.28 1.5L7.91 8A.8.8 0 0 0 8 9.6a2.4 2.4 0 0 0 1.1-4.54z"
        fill="currentColor"
      />
    </Drawing>
  )
}
