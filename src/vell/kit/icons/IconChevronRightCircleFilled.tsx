/*
 * A right chevron on a disc that fills the canvas of 16 units.
 */
import { Circle, Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

const { colorFill5 } = styleVariables

export function IconChevronRightCircleFilled(props: IconProps) {
  // The disc takes `currentColor`, preset through `look`; a caller's own `look` replaces that
  // preset, as the props come later.
  return (
    <Drawing canvas={16} look={{ color: '#272622' }} {...props}>
      <Circle cx={8} cy={8} r={8} fill="currentColor" />
      <Path d="m6.75 5 3 3-3 3" fill="none" stroke={colorFill5} strokeWidth={1.2} strokeLinecap="square" />
    </Drawing>
  )
}
