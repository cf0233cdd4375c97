/*
 * Adds a portrait to the shared card: a round head over a half ellipse for the shoulders, right of
 * the upper text lines.
 */
import { Path } from '@/kit/svg'
import type { IconProps } from './parts/Drawing'
import { cardInk, IdCard } from './parts/IdCard'

/** The side with the portrait. */
export function IconIdCardPersonColorful(props: IconProps) {
  return (
    <IdCard lines="M15 20h12M35 20h22M15 33h12M35 33h30M15 46h42M15 60h72" {...props}>
      <Path d="M90 14a9 9 0 1 0 0 18 9 9 0 1 0 0-18zM74 50a16 14 0 0 1 32 0z" fill={cardInk} />
    </IdCard>
  )
}
