import { sumOf } from '@/components/business/costs/sumOf'
import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { Toast } from '@/services/overlays'

/** The limit where the server gives none: the greatest number that it can store. */
export const MOST_MACHINES = 2147483647

type Line = { count?: Amount | null; isCheck?: boolean | null }

export const takenOf = <Each extends Pick<Line, 'isCheck'>>(lines: readonly Each[]) =>
  lines.filter(({ isCheck }) => isCheck)

/** How many machines come or leave with the lines that are taken along. */
export const machinesIn = (lines: readonly Line[]) => sumOf(takenOf(lines), ({ count }) => numberOf(count))

/** The count with which a stepper begins: what it shows is what comes. */
export const firstCount = (count: Amount | null | undefined) => Math.max(numberOf(count), 1)

/** Whether so many machines may come; shows a message when they are too many. */
export function isCount(count: Amount, most: Amount | null | undefined) {
  if (Number(count) <= Number(most ?? MOST_MACHINES)) return true
  Toast.show('已达到台量上限，无法再加啦')
  return false
}

/** The list with the line at `index` replaced. */
export const withLine = <Each>(lines: readonly Each[], index: number, line: Each) =>
  lines.map((old, other) => (other === index ? line : old))
