import { Circle, Ellipse, Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from '../icons/parts/Drawing'
import type { IconProps } from '../icons/parts/Drawing'

/** The tip is the middle of the lower edge. */
export const PinPicture = (props: IconProps) => (
  <Drawing canvas={48} look="text-primary" {...props}>
    <Ellipse cx={24} cy={46} rx={6} ry={2} fill={styleVariables.color1} fillOpacity={0.18} />
    <Path
      d="M24 47C20 41.5 9.5 31 9.5 19a14.5 14.5 0 0 1 29 0C38.5 31 28 41.5 24 47z"
      fill="currentColor"
      stroke={styleVariables.colorWhite}
      strokeWidth={2}
    />
    <Circle cx={24} cy={19} r={5.5} fill={styleVariables.colorWhite} />
  </Drawing>
)
