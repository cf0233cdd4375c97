import type { Id, TangramCard } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

type Changes = {
  /** Ids of the records that are done with. */
  hidden?: readonly Id[]
  /** Records that have changed since they came. */
  changed?: readonly Record<string, unknown>[]
  /** What is done stands behind what is still to do. */
  sorted?: boolean
}

const recordOf = ({ data }: TangramCard) => (isRecord(data) ? data : {})
const idOf = (record: Record<string, unknown>) => record.id as Id | null | undefined
const statusOf = (card: TangramCard) => numberOf(recordOf(card).status)

/** The cards of a group as they stand after what the merchant has done with them. */
export function shownChildren(data: unknown, { hidden = [], changed = [], sorted }: Changes) {
  const cards = listOf(Array.isArray(data) ? (data as TangramCard[]) : [])
    .filter(isRecord)
    .filter((card) => !hidden.some((id) => isSameId(id, idOf(recordOf(card)))))
    .map((card) => {
      const change = changed.findLast((record) => isSameId(idOf(record), idOf(recordOf(card))))
      return change ? { ...card, data: change } : card
    })
  return sorted || changed.length ? cards.sort((one, other) => statusOf(one) - statusOf(other)) : cards
}

type Layout = Pick<TangramCard, 'layout' | 'itemWidth' | 'itemGap'>

/** The place of a child beside or under the one before it; its own ground and margins are the group's matter. */
export function itemStyle({ layout, itemWidth, itemGap }: Layout, index: number) {
  const isRow = layout === 'horizontal'
  const gap = itemGap == null ? undefined : numberOf(itemGap)
  const top = isRow ? 8 : (gap ?? 8)
  const left = isRow && index > 0 ? (gap ?? 12) : 0
  const width = numberOf(itemWidth)
  return `mh-0 pa-0 mt-${top} ml-${left}${width > 0 ? ` width-${width} flex-none` : ''}`
}
