/*
 * Draws a battery on a round ground, with a bar inside whose width `share` works out from 24 units
 * and the charge.
 */
import { Circle, Path, Rect } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { share } from './parts/share'

const { colorBrand2, colorBrand5, colorSecondary } = styleVariables

type Props = IconProps & {
  /** In per cent. */
  batteryLevel?: number | string | null
}

/**
 * The default of 100 stands in only for a level that is left out; null goes on to `share` as it
 * is.
 */
export function IconBatteryColorful({ batteryLevel = 100, ...props }: Props) {
  return (
    <Drawing canvas={56} {...props}>
      <Circle cx={28} cy={28} r={28} fill={colorBrand5} />
      <Path
        d="M14.5 18h23a4 4 0 0 1 4 4v12a4 4 0 0 1-4 4h-23a4 4 0 0 1-4-4V22a4 4 0 0 1 4-4zM43.5 24.5a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2z"
        fill={colorBrand2}
      />
      <Rect
        x={13.9644}
        y={22.085}
        width={share(24, batteryLevel)}
        height={12}
        rx={2}
        transform="rotate(-0.340696 13.9644 22.085)"
        fill={colorSecondary}
      />
    </Drawing>
  )
}
