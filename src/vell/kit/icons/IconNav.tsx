/*
 * Draws a pointer aimed at the upper right on a 1024-unit canvas, filled with the current text
 * colour.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

export function IconNav(props: IconProps) {
  return (
    <Drawing canvas={1024} size={128} {...props}>
      <Path
        d="M899 66a42 42 0 0 1 59 54L603 936c-17 38-71 36-85-3L406 618 91 506c-39-14-41-68-3-85z"
        fill="currentColor"
      />
    </Drawing>
  )
}
