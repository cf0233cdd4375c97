/*
 * Draws four corner brackets in the icon's current colour and a level line between them in
 * `lineColor`, so that the two can be coloured apart.
 */
import { Path } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/**
 * `lineColor` is taken out here, so it never reaches the root.
 */
export function IconScanColorful({
  lineColor = styleVariables.colorPrimary,
  ...props
}: IconProps & { lineColor?: string }) {
  return (
    <Drawing fill="none" strokeWidth={1.5} {...props}>
      <Path
        d="M3.75 8.25V5.5c0-1 .75-1.75 1.75-1.75h2.75M15.75 3.75h2.75c1 0 1.75.75 1.75 1.75v2.75M20.25 15.75v2.75c0 1-.75 1.75-1.75 1.75h-2.75M8.25 20.25H5.5c-1 0-1.75-.75-1.75-1.75v-2.75"
        stroke="currentColor"
      />
      <Path d="M3 11.8496h18" stroke={lineColor} />
    </Drawing>
  )
}
