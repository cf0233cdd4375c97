import type { TangramCard } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { keyed } from './cardView'
import { createTangramView } from './createTangramView'

/** The cards that the server has put together for a tab, in its order. */
export const Cards = ({ cards, tab }: { cards?: readonly (TangramCard | null)[] | null; tab: string }) =>
  keyed(listOf(cards)).map(({ key, card }) => createTangramView(key, card, tab))
