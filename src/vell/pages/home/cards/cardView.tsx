import type { ComponentType } from 'react'
import type { StylePart } from '@/kit/css'
import type { Id, TangramCard } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { CardGuard } from './CardGuard'

/** What a card is drawn with: the server's record, and what its holder adds. */
export type CardProps<Data = unknown> = Omit<TangramCard, 'type' | 'data' | 'style' | 'textStyle'> & {
  data?: Data | null
  style?: StylePart
  textStyle?: StylePart
  /** The tab that holds it; part of what the tracking is told. */
  tab?: string
  /** Its index in a list group, and the group's own id. */
  index?: number
  path?: string
  inHome?: boolean
  /** The card's record has changed, or its card is done with. Only list groups listen. */
  onItemChange?: (record: Record<string, unknown>) => void
  onDelete?: (id: Id | null | undefined) => void
}

// Each card asks for the data that its own records carry.
export type CardTable = Readonly<Record<string, ComponentType<CardProps<never>>>>

/** Styles come from the server: what is no style value would stop the phone's drawing. */
export function sentStyle(style: unknown): StylePart {
  if (!isRecord(style)) return typeof style === 'string' ? style : undefined
  const known = ([, value]: [string, unknown]) => typeof value === 'string' || typeof value === 'number'
  return Object.fromEntries(Object.entries(style).filter(known)) as StylePart
}

export const hasCard = (table: CardTable, { type }: TangramCard) =>
  typeof type === 'string' && Object.hasOwn(table, type)

/** The card of a record. A kind that the app does not know, or a card that cannot be drawn, leaves no gap. */
export function cardView(table: CardTable, key: string, record: TangramCard, added: Partial<CardProps>) {
  const { type, ...props } = record
  const Card = hasCard(table, record) ? table[type ?? ''] : undefined
  if (!Card) return null
  return (
    <CardGuard key={key} record={record}>
      <Card
        {...props}
        style={sentStyle(props.style)}
        textStyle={sentStyle(props.textStyle)}
        {...added}
        data={props.data as never}
      />
    </CardGuard>
  )
}

/** Each record with a key of its own: ids may be missing or come twice. */
export function keyed<Card extends TangramCard>(cards: readonly Card[]) {
  const taken = new Map<string, number>()
  return cards.map((card) => {
    // Cards remember what was done with them, which must not pass to the next record once one has gone.
    const { id, leadId, leadsInfoId } = isRecord(card.data) ? card.data : {}
    const name = [card.cardId ?? card.type, id ?? leadId ?? leadsInfoId].join(' ')
    const count = taken.get(name) ?? 0
    taken.set(name, count + 1)
    return { key: count ? `${name} ${count}` : name, card }
  })
}
