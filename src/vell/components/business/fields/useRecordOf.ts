import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { askOnce } from '@/kit/hooks/queries'
import type { Load } from '@/kit/hooks/queries'
import type { Id } from '@/services/apis/types'
import type { Channel } from '@/services/events'
import { isSameId } from '@/services/isSameId'

/** Tells that a record was saved on another screen; without an id it may be any record. */
export type SavedEvent = 'change:project' | 'refresh:customer'

/** A record with its id: a form may hold another one by now. */
export type Known<Row> = Row & { id?: Id | null }

const nothing = {}
const noEvent: Channel<{ id?: Id }> = {}

/**
 * Loads the record of an id. Returns the record, a function that shows one before it is loaded, and the text to show
 * while there is none. The record that is `known` is not loaded.
 */
export function useRecordOf<Row>(
  id: Id | null | undefined,
  load?: Load<Row | null, { id: Id }>,
  savedEvent?: SavedEvent,
  known?: Known<Row>,
) {
  const [held, setHeld] = useState<{ id?: Id | null; record?: Row | null }>(nothing)
  const latest = useRef(0)
  /** Null when the record could not be loaded. */
  const own = isSameId(id, held.id) ? held.record : isSameId(id, known?.id) ? known : undefined

  const refresh = async () => {
    const call = ++latest.current
    if (!load || !id) return
    const record = await askOnce(load, { id }).catch(() => null)
    if (call === latest.current && (record || !own)) setHeld({ id, record })
  }
  const start = useEffectEvent(() => {
    if (!known || own !== known) void refresh()
  })
  const dropReplies = useEffectEvent(() => void latest.current++)
  useEffect(() => {
    start()
    return () => dropReplies()
  }, [id])

  useEvent(savedEvent ?? noEvent, (saved) => {
    if (!saved?.id || isSameId(saved.id, id)) void refresh()
  })

  const show = (newId: Id | null | undefined, record: Row | null | undefined) =>
    setHeld({ id: newId, record })
  const stand = !id || !load || own ? undefined : own === null ? '加载失败' : '加载中'
  return [own, show, stand] as const
}
