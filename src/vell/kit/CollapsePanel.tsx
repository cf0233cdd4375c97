import { Animator } from './Animator'
import type { AnimatorProps } from './Animator'
import { css } from './css'

/** The content of an open `CollapseItem`. */
export function CollapsePanel({ style, ...props }: AnimatorProps) {
  return <Animator autoStart {...props} style={css('bg-white', style)} />
}
