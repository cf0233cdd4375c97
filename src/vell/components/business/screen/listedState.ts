import { useEffect, useEffectEvent } from 'react'
import type { HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'

/** The row that was pressed last, and how far it said that its record is. */
let pressed: { id: HeldId; state: unknown } | undefined

export const notePressed = (id: HeldId, state: unknown) => void (pressed = { id, state })

/** A record may be further than its row said: then `tell` lets the list load anew before the user is back. */
export function useListedState(id: HeldId, state: unknown, tell: () => void) {
  const compare = useEffectEvent(() => {
    if (!isSameId(pressed?.id, id)) return
    if (pressed?.state !== state) tell()
    pressed = undefined
  })
  const isKnown = state !== undefined && state !== null
  useEffect(() => {
    if (isKnown) compare()
  }, [id, isKnown])
}
