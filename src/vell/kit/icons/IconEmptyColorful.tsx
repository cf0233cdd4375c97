/*
 * Draws a white box with open flaps on a round tinted ground, with three rays above it. Later
 * shapes paint over earlier ones, so the ground has to come first and the flaps after the body.
 */
import { Circle, Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

const { colorBrand3, colorBrand4, colorBrand5, colorWhite } = styleVariables

/** An open, empty box. */
export function IconEmptyColorful(props: IconProps) {
  // The spread comes last, so a caller's props win over these defaults.
  return (
    <Drawing canvas={[120, 96]} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" {...props}>
      <Circle cx={60} cy={48} r={44} fill={colorBrand5} />
      <Circle cx={14} cy={22} r={3} fill={colorBrand4} />
      <Circle cx={108} cy={70} r={4} fill={colorBrand4} />
      <Path d="M36 42h48v26a4 4 0 0 1-4 4H40a4 4 0 0 1-4-4z" fill={colorWhite} stroke={colorBrand3} />
      <Path d="M36 42 28 54h22l10-12 10 12h22l-8-12" fill={colorBrand4} stroke={colorBrand3} />
      <Path d="M60 18v12M44 23l5 8M76 23l-5 8" stroke={colorBrand3} />
    </Drawing>
  )
}
