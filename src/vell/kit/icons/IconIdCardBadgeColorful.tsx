/*
 * Adds an emblem to the shared card, to the left of its upper text lines.
 */
import { Path } from '@/kit/svg'
import type { IconProps } from './parts/Drawing'
import { cardInk, IdCard } from './parts/IdCard'

/** The side with the emblem. */
export function IconIdCardBadgeColorful(props: IconProps) {
  // Disc and star share one path, and `evenodd` leaves the star as a hole in the disc.
  return (
    <IdCard lines="M50 22h54M58 35h38M36 52h12M56 52h48M36 63h12M56 63h32" {...props}>
      <Path
        d="M26 12a14 14 0 1 0 0 28 14 14 0 1 0 0-28zm0 5.5 2.5 5.2 5.7.8-4.1 4 1 5.7-5.1-2.7-5.1 2.7 1-5.7-4.1-4 5.7-.8z"
        fill={cardInk}
        fillRule="evenodd"
      />
    </IdCard>
  )
}
