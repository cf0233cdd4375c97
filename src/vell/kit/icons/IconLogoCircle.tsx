/*
 * Stacks a ground disc, a ring, a jointed arm and a bucket, each painted over the ones before it.
 */
import { Circle, Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

const { colorPrimary, colorSecondary, colorWhite } = styleVariables
/**
 * Stroked twice: first 124 wide in the ground's colour, then 74 wide in the secondary colour. This
 * leaves a gap of (124 − 74) / 2 = 25 units on either side where the arm crosses the ring; in the
 * other order the wide stroke would hide the arm.
 */
const arm = 'M518 519 652 598 742 749'

/** The app's sign: a Q whose tail is an excavator's arm. */
export function IconLogoCircle(props: IconProps) {
  return (
    <Drawing canvas={1024} size={40} fill="none" strokeLinecap="round" strokeLinejoin="round" {...props}>
      <Circle cx={512} cy={512} r={512} fill={colorPrimary} />
      <Circle cx={487} cy={469} r={255} stroke={colorWhite} strokeWidth={98} />
      <Path d={arm} stroke={colorPrimary} strokeWidth={124} />
      <Path d={arm} stroke={colorSecondary} strokeWidth={74} />
      <Path
        d="m774 728 62-22a17 17 0 0 1 21 16 131 131 0 0 1-173 113 17 17 0 0 1-10-27l36-37z"
        fill={colorSecondary}
      />
    </Drawing>
  )
}
