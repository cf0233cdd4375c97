import type { OptionText, RepairPartLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { numberOf } from '@/services/numberOf'
import { sumOf } from '../costs/sumOf'

/** The text of a chosen option, whether it came bare or in a list. */
export const optionText = (text?: OptionText | null) => [text].flat().filter(Boolean).join('、')

/** What parts cost: rounded at the third decimal, of which two are shown. */
export function formatAmount(amount?: number | string | null) {
  const number = numberOf(amount)
  return number ? number.toFixed(3).slice(0, -1) : '0.00'
}

export const costOf = ({ price, num }: RepairPartLine) => numberOf(price) * numberOf(num)

export const formatCosts = (lines: readonly RepairPartLine[]) => formatAmount(sumOf(lines, costOf))

export const isSamePart = (line: RepairPartLine, other: RepairPartLine) =>
  line === other || isSameId(line.bomId, other.bomId)

/** Only the form that was opened for a line may change it: choosing its part anew gives nothing. */
export const isTaken = (lines: RepairPartLine[], line: RepairPartLine) =>
  line.isEdit !== true && lines.some((held) => isSamePart(held, line))

export const withoutPart = (lines: RepairPartLine[], line: RepairPartLine) =>
  lines.filter((held) => !isSamePart(held, line))
