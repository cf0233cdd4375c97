/*
 * Draws a white disc with a bar cut out of it on a yellow tile. `memo` skips a new render while
 * the props are shallowly equal.
 */
import { memo } from 'react'
import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { Tile, useGradient } from './parts/Tile'

/** A stop sign. A smaller box crops it. */
export const IconMenuSuspension = memo(function IconMenuSuspension(props: IconProps) {
  const { gradient, fill } = useGradient(['#FFFFFF', '#FFFFFFCC'])
  // The tile has to come first, since later shapes paint over it; it shows through the bar that
  // `evenodd` cuts out.
  return (
    <Drawing canvas={null} size={48} {...props}>
      <Tile colors={['#FFCF25', '#EDC01F']} />
      {gradient}
      <Path
        d="M24 11a13 13 0 1 0 0 26 13 13 0 1 0 0-26zm-6 11h12a2 2 0 0 1 0 4H18a2 2 0 0 1 0-4z"
        fill={fill}
        fillRule="evenodd"
      />
    </Drawing>
  )
})
