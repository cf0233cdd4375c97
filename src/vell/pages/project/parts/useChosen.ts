import { useState } from 'react'
import type { Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** Several records, kept by their ids. */
export function useChosen<Row>(start: Row[] | null | undefined, idOf: (row: Row) => Id | null | undefined) {
  const [chosen, setChosen] = useState(() => listOf(start))
  const isSame = (one: Row, other: Row) => one === other || isSameId(idOf(one), idOf(other))
  const isChosen = (row: Row) => chosen.some((other) => isSame(other, row))
  const toggle = (row: Row) =>
    setChosen(isChosen(row) ? chosen.filter((other) => !isSame(other, row)) : [...chosen, row])
  return { chosen, isChosen, toggle }
}
