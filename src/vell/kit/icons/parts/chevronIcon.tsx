/*
 * Makes memoised chevron icons from path data, on a canvas of 20 and in a dark ink of their own.
 */
import { memo } from 'react'
import { Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'

/**
 * `strokeWidth` goes to the path, not the root; zero also gives 1.5.
 */
export function chevronIcon(lines: string) {
  return memo(function Icon({ strokeWidth, ...props }: IconProps) {
    return (
      <Drawing canvas={20} look={{ color: '#272622' }} {...props}>
        <Path
          d={lines}
          fill="none"
          stroke="currentColor"
          strokeWidth={strokeWidth || 1.5}
          strokeLinecap="square"
        />
      </Drawing>
    )
  })
}
