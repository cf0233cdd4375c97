import { memo } from 'react'
import type { ReactNode } from 'react'
import { Circle } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { useGradient } from './Tile'

/** How a repair was solved: a drawing that fades towards its lower right, on a blue disc. */
export const solvedIcon = (draw: (light: string) => ReactNode) =>
  memo(function Icon(props: IconProps) {
    const ground = useGradient(['#53A8F7', '#7655FF'])
    const light = useGradient(['#FFFFFF', '#FFFFFF99'])
    return (
      <Drawing canvas={48} {...props}>
        {ground.gradient}
        {light.gradient}
        <Circle cx={24} cy={24} r={24} fill={ground.fill} />
        {draw(light.fill)}
      </Drawing>
    )
  })
