import { useId } from 'react'
import { Circle, ClipPath, Defs, Path, Rect } from '@/kit/svg'
import { styleVariables } from '../css'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'
import { share } from './parts/share'

const { colorBrand2, colorBrand5, colorSecondary } = styleVariables

type Props = IconProps & {
  /** In per cent. */
  level?: number | string | null
}

/** A fuel can, filled up to its level. */
export function IconTank({ level = 100, ...props }: Props) {
  const top = 75 - share(42, level)
  // A phone keeps the clip it knows by name: a new level needs a new one.
  const clip = `${useId()}${top}`
  return (
    <Drawing canvas={56} {...props}>
      <Defs>
        <ClipPath id={clip}>
          <Rect y={`${top}%`} width="100%" height={`${100 - top}%`} />
        </ClipPath>
      </Defs>
      <Circle cx={28} cy={28} r={28} fill={colorBrand5} />
      <Path
        d="M18.5 15.5H31l8 7.5v18a4 4 0 0 1-4 4H18.5a4 4 0 0 1-4-4v-21.5a4 4 0 0 1 4-4zM19.5 10.5H27a1.5 1.5 0 0 1 1.5 1.5v2H18v-2a1.5 1.5 0 0 1 1.5-1.5z"
        fill={colorBrand2}
      />
      <Path
        d="M19 19h10.7l5.8 5.4V39.9a2 2 0 0 1-2 2H19a1.5 1.5 0 0 1-1.5-1.5V20.5A1.5 1.5 0 0 1 19 19z"
        fill={colorSecondary}
        clipPath={`url(#${clip})`}
      />
    </Drawing>
  )
}
