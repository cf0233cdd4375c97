/*
 * Draws a vehicle with its load in fixed colours on a canvas of 60 by 32. The order of the shapes
 * matters, as later ones cover earlier ones.
 */
import { Circle, Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** A low-loader with an excavator on it. */
export function IconCarColorful(props: IconProps) {
  // The wheels come last to lie over the bed: they begin at 26 - 3.6 = 22.4, above its lower edge
  // at 25.
  return (
    <Drawing canvas={[60, 32]} strokeLinejoin="round" strokeLinecap="round" {...props}>
      <Path d="M2 20.5h40v4.5H2zM42 8.5h8.5a2 2 0 0 1 1.7 1l5 7.5a3 3 0 0 1 .5 1.7V25H42z" fill="#5548CC" />
      <Path d="M46 11.5h4l3.8 5.7H46z" fill="#D9E8FF" />
      <Path d="M7 17.5h12v2H7zM6 16.5v-4a1 1 0 0 1 1-1h3.5V6.5h5l3 5v5z" fill="#F5A623" />
      <Path d="m18 11 6.5-7.5L33 11.5" fill="none" stroke="#F5A623" strokeWidth={2.2} />
      <Path d="M33 11v4.5a4 4 0 0 1-6 1z" fill="#4F5568" />
      <Path d="M12 8h2.5l1.5 2.7H12z" fill="#D9E8FF" />
      {[9, 17, 35, 50].map((x) => (
        <Circle key={x} cx={x} cy={26} r={3.6} fill="#1B1E2B" stroke="#FFF" strokeWidth={1.4} />
      ))}
    </Drawing>
  )
}
