/*
 * Draws a hand with a raised finger below a dot with a faint halo, and an arrow pointing away on
 * either side. Each arrow is stroked with its own gradient, opaque white at the tip and
 * transparent towards the middle.
 */
import { useId } from 'react'
import { Circle, Defs, LinearGradient, Path, Stop } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { pen } from './parts/lineIcon'

/** Shows a finger that swipes to either side, on a dark ground. A smaller box crops it. */
export function IconFileViewerColorful(props: IconProps) {
  // Gives each instance its own id prefix, so two copies on one screen don't define the same
  // gradient ids.
  const id = useId()
  // The gradients use canvas units: the left one is solid at x = 10 and gone at x = 84, which is
  // where the arrow's shaft starts. In the paths, `pen` is spread before `stroke` and
  // `strokeWidth` so that these win.
  return (
    <Drawing canvas={null} size={[220, 105]} look={{ color: '#272622' }} {...props}>
      <Defs>
        <LinearGradient id={`${id}left`} gradientUnits="userSpaceOnUse" x1={10} y1={0} x2={84} y2={0}>
          <Stop offset="0" stopColor="#FFF" />
          <Stop offset="1" stopColor="#FFF" stopOpacity="0" />
        </LinearGradient>
        <LinearGradient id={`${id}right`} gradientUnits="userSpaceOnUse" x1={210} y1={0} x2={136} y2={0}>
          <Stop offset="0" stopColor="#FFF" />
          <Stop offset="1" stopColor="#FFF" stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Path d="M84 18H12M20 10l-8 8 8 8" {...pen} stroke={`url(#${id}left)`} strokeWidth={3} />
      <Path d="M136 18h72M200 10l8 8-8 8" {...pen} stroke={`url(#${id}right)`} strokeWidth={3} />
      <Circle cx={110} cy={18} r={16} fill="#fff" fillOpacity={0.15} />
      <Circle cx={110} cy={18} r={6} fill="#fff" />
      <Path
        d="M147.8 68.1a25.2 25.2 0 0 1-25.2 25.2m12.6-34.65V55.5a6.3 6.3 0 0 0-6.3-6.3 6.3 6.3 0 0 0-6.3 6.3m0 0v-3.15a6.3 6.3 0 0 0-6.3-6.3 6.3 6.3 0 0 0-6.3 6.3v3.15m0-1.57V36.6a6.3 6.3 0 0 0-6.3-6.3 6.3 6.3 0 0 0-6.3 6.3v31.5m37.8-9.45a6.3 6.3 0 1 1 12.6 0v9.45a25.2 25.2 0 0 1-25.2 25.2h-6.3c-8.82 0-14.18-2.7-18.87-7.37L86.1 74.59a6.3 6.3 0 0 1 8.92-8.88l5.54 5.54"
        {...pen}
        stroke="#fff"
        strokeWidth={3}
      />
    </Drawing>
  )
}
