/*
 * Draws a yellow triangle with a red exclamation mark, both in fixed colours.
 */
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** A warning for dark and red grounds. */
export function IconWarningColorful(props: IconProps) {
  // The round caps turn the line of 0.04 into a visible dot.
  return (
    <Drawing canvas={36} strokeLinecap="round" strokeLinejoin="round" {...props}>
      <Path d="M18 6 32 30H4z" fill="#FFD54A" stroke="#FFD54A" strokeWidth={5} />
      <Path d="M18 14.5v7M18 26.8h.04" stroke="#C2321F" strokeWidth={3.2} />
    </Drawing>
  )
}
