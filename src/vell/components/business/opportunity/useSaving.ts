import { useRef } from 'react'
import type { BusinessSaveReply, HeldId, Id } from '@/services/apis/types'

type Save = (record: object) => Promise<BusinessSaveReply | null>

type Options = {
  /** The id of the record that the form was opened with. */
  id?: HeldId
  /** The form makes a new record out of that one. */
  isCopy?: boolean
  add: Save
  copy: Save
  save: Save
}

/**
 * Sends a form's record: a new one is added, a copy copied. What was saved once is only saved again from then on, so
 * that nothing is there twice when an approval or an order fails after it.
 */
export function useSaving({ id, isCopy, add, copy, save }: Options) {
  const saved = useRef<Id>(undefined)
  return async (record: object) => {
    const known = saved.current ?? (isCopy ? undefined : id)
    const reply = await (known != null ? save({ ...record, id: known }) : (isCopy ? copy : add)(record))
    saved.current = reply?.id ?? known ?? undefined
    return { id: saved.current, reply }
  }
}
