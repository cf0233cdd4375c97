import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import type { Id } from '@/services/apis/types'
import type { Channel } from '@/services/events'
import { isSameId } from '@/services/isSameId'

type Load<Row> = (query: { id: Id }) => Promise<Row | null>

/** Told when a record was saved elsewhere. */
export type SavedEvent = 'change:project'

const nothing = {}
const noEvent: Channel<{ id?: Id }> = {}

/** The record of an id, and a way to show one early. A failed load is silent; no record outlives its id. */
export function useRecordOf<Row>(id: Id | null | undefined, load?: Load<Row>, savedEvent?: SavedEvent) {
  const [held, setHeld] = useState<{ id?: Id | null; record?: Row | null }>(nothing)
  const latest = useRef(0)

  const refresh = async () => {
    const call = ++latest.current
    if (!load || !id) return
    const record = await load({ id }).catch(() => null)
    if (record && call === latest.current) setHeld({ id, record })
  }
  const start = useEffectEvent(() => void refresh())
  const dropReplies = useEffectEvent(() => void latest.current++)
  useEffect(() => {
    start()
    return () => dropReplies()
  }, [id])

  useEvent(savedEvent ?? noEvent, (saved) => {
    if (isSameId(saved.id, id)) void refresh()
  })

  const show = (newId: Id | null | undefined, record: Row | null | undefined) =>
    setHeld({ id: newId, record })
  return [id && held.id === id ? held.record : undefined, show] as const
}
