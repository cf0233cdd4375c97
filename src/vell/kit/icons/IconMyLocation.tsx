import { Circle } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** The dot on the map that says "here I am". */
export function IconMyLocation(props: IconProps) {
  return (
    <Drawing look="text-primary" {...props}>
      <Circle cx={12} cy={12} r={11.5} fill="currentColor" opacity={0.2} />
      <Circle cx={12} cy={12} r={6.5} fill="currentColor" stroke="#FFF" strokeWidth={2} />
    </Drawing>
  )
}
