import { Path, Rect } from 'react-native-svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

export function IconKeyPoint({ patternColor = styleVariables.colorWhite, ...props }: IconProps) {
  return (
    <Drawing strokeWidth={1.6} strokeLinejoin="round" {...props}>
      <Rect x={2} y={2} width={20} height={20} rx={5} fill={patternColor} stroke={patternColor} />
      <Path
        d="M8.5 5.5h7M12 9.2l1.6 3.2 3.500.5-2.550 2.500.600 3.500L12 17.250 8.850 18.900l.600-3.500L6.900 12.900l3.500-.500z"
        fill="none"
        stroke="currentColor"
        strokeLinecap="square"
      />
    </Drawing>
  )
}
