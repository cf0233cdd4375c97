import { useEffect, useEffectEvent, useRef } from 'react'
import type { HeldId, PageResult } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/**
 * Tells which records have come since a form was opened. One that was there before may look just like the one whose
 * answer got lost: taken for it, the new one would never be sent. Where nobody knows what was there, none is new.
 */
export function useNewcomers<Row>(
  list: () => Promise<PageResult<Row> | null>,
  idOf: (row: Row) => HeldId,
): () => Promise<Row[]> {
  const before = useRef<Promise<string[] | undefined>>(undefined)
  const load = async () => listOf((await list())?.records)
  const look = useEffectEvent(async () => (await load()).map((row) => String(idOf(row))))
  useEffect(() => void (before.current = look().catch(() => undefined)), [])
  return async () => {
    const known = await before.current
    return known ? (await load()).filter((row) => !known.includes(String(idOf(row)))) : []
  }
}
