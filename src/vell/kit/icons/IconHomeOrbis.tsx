/*
 * Draws a disc and a flat ring around it, both tilted by 30 degrees and filled with one gradient.
 */
import { Circle, G, Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { useGradient } from './parts/Tile'

const colors = ['#F4F7FF', '#B8C9FF'] as const

/** A planet with a ring. */
export function IconHomeOrbis(props: IconProps) {
  // Untilted, the ring would reach from x = -10.5 to 266.5 and leave the 256-unit canvas; the
  // rotation brings it inside. Its two ellipses run the same way, so it needs `evenodd` to be
  // hollow.
  const { gradient, fill } = useGradient(colors)
  return (
    <Drawing canvas={256} {...props}>
      {gradient}
      <G transform="rotate(-30 128 128)">
        <Circle cx={128} cy={128} r={93.5} fill={fill} />
        <Path
          fillRule="evenodd"
          d="M-10.5 128a138.5 33 0 1 0 277 0 138.5 33 0 1 0-277 0zm24 -3a114.5 19 0 1 1 229 0 114.5 19 0 1 1-229 0z"
          fill={fill}
        />
      </G>
    </Drawing>
  )
}
