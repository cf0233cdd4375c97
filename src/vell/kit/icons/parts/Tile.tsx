import { useId } from 'react'
import type { ReactNode } from 'react'
import { Defs, LinearGradient, Rect, Stop } from '@/kit/svg'

/**
 * A fill that runs from the upper left to the lower right. Each drawing has its own: a shared one would be gone when
 * the screen that defines it is hidden.
 */
export function useGradient([from, to]: readonly [string, string]) {
  const id = useId()
  const gradient: ReactNode = (
    <Defs>
      <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor={from} />
        <Stop offset="1" stopColor={to} />
      </LinearGradient>
    </Defs>
  )
  return { gradient, fill: `url(#${id})` }
}

/** A coloured ground, 48 by 48; with corners of 24 it is a disc. */
export function Tile({ colors, corners = 12 }: { colors: readonly [string, string]; corners?: number }) {
  const { gradient, fill } = useGradient(colors)
  return (
    <>
      {gradient}
      <Rect width={48} height={48} rx={corners} fill={fill} />
    </>
  )
}
