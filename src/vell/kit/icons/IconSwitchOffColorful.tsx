/*
 * Draws a switch on a round ground, its knob at the left end of the track, in fixed brand colours
 * that a colour from the user doesn't change.
 */
import { Circle, Rect } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

const { colorBrand3, colorBrand4, colorBrand5 } = styleVariables

export function IconSwitchOffColorful(props: IconProps) {
  return (
    <Drawing canvas={56} {...props}>
      <Circle cx={28} cy={28} r={28} fill={colorBrand5} />
      <Rect x={12} y={24} width={32} height={8} rx={4} fill={colorBrand3} />
      <Rect x={12} y={19} width={18} height={18} rx={8} fill={colorBrand4} />
    </Drawing>
  )
}
