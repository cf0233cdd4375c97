import type { Amount, DispatchLine, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** A line of what a notice moves: `count` machines are needed, `cost` are chosen. */
export type Need = DispatchLine & { cost: number }

type Chosen = { customerSellItemId?: Id | null; chosen?: Amount | null }

const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + numberOf(amount), 0)

export const needsOf = (lines: DispatchLine[] | null | undefined, rows: Chosen[]): Need[] =>
  listOf(lines).map((line) => ({
    ...line,
    cost: sum(
      rows
        .filter((row) => isSameId(row.customerSellItemId, line.customerSellItemId))
        .map(({ chosen }) => chosen),
    ),
  }))

/** Whether a type of machines still stands on the notice: a colleague may have taken it off. */
export const isIn =
  (lines: DispatchLine[] | null | undefined) =>
  ({ customerSellItemId }: Chosen) =>
    listOf(lines).some((line) => isSameId(line.customerSellItemId, customerSellItemId))

export const totalOf = (needs: Need[]) => ({
  needed: sum(needs.map(({ count }) => count)),
  chosen: sum(needs.map(({ cost }) => cost)),
})

/** How many machines a row may hold: its own, and those that are still missing. */
export function roomOf(needs: Need[], { customerSellItemId, chosen }: Chosen) {
  const need = needs.find((line) => isSameId(line.customerSellItemId, customerSellItemId))
  // Never below 0: the server may have planned more machines than are needed.
  return need ? Math.max(0, numberOf(need.count) - need.cost + numberOf(chosen)) : 0
}
