import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import type { Id } from '@/services/apis/types'

type Load<Row> = (query: { id: Id }) => Promise<Row | null>

const nothing = {}

/** The record of an id. A load that fails is silent; a record never outlives its id. */
export function useRecordOf<Row>(id: Id | null | undefined, load?: Load<Row>, savedEvent?: string) {
  const [held, setHeld] = useState<{ id?: Id; record?: Row | null }>(nothing)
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

  useEvent<{ id?: Id | null } | null>(savedEvent ?? nothing, (saved) => {
    if (id && String(saved?.id) === String(id)) void refresh()
  })

  return id && held.id === id ? held.record : undefined
}
