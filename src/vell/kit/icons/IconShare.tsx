/*
 * Draws an arrow that leaves a box, in a fixed dark ink: a colour or style from the user doesn't
 * reach its lines.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

export function IconShare(props: IconProps) {
  return (
    <Drawing {...pen} {...props}>
      <Path
        d="M15 3h6v6m-11 5L21 3m-3 10v6a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h6"
        stroke="#181A31"
      />
    </Drawing>
  )
}
