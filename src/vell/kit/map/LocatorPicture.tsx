import { Circle, Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from '../icons/parts/Drawing'
import type { IconProps } from '../icons/parts/Drawing'

export const LocatorPicture = (props: IconProps) => (
  <Drawing canvas={48} look="text-1" {...props}>
    <Circle cx={24} cy={24} r={20} fill={styleVariables.colorWhite} stroke={styleVariables.colorLine1} />
    <Circle cx={24} cy={24} r={7} fill="none" stroke="currentColor" strokeWidth={2} />
    <Circle cx={24} cy={24} r={2.5} fill={styleVariables.colorPrimary} />
    <Path d="M24 13v4m0 14v4M13 24h4m14 0h4" stroke="currentColor" strokeWidth={2} strokeLinecap="round" />
  </Drawing>
)
