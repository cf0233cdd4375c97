import type { Amount, FileRecord, OptionText, RepairPartLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

/** The text of a chosen option, whether it came bare or in a list. */
export const optionText = (text?: OptionText | null) => [text].flat().filter(Boolean).join('、')

/** What parts cost: rounded at the third decimal, of which two are shown. */
export const formatAmount = (amount?: Amount | null) => money.print(amount, 3).slice(0, -1)

export const costOf = ({ price, num }: RepairPartLine) => money.multiply(price, num)

export const formatCosts = (lines: readonly RepairPartLine[]) => formatAmount(money.add(...lines.map(costOf)))

export const isSamePart = (line: RepairPartLine, other: RepairPartLine) =>
  line === other || isSameId(line.bomId, other.bomId)

/** Whether a newly chosen part is listed already. Its line can only be changed by the form opened from it. */
export const isTaken = (lines: RepairPartLine[], line: RepairPartLine) =>
  line.isEdit !== true && lines.some((held) => isSamePart(held, line))

export const withoutPart = (lines: RepairPartLine[], line: RepairPartLine) =>
  lines.filter((held) => !isSamePart(held, line))

const titled = (files: FileRecord[] | null | undefined, fileDesc: string) =>
  listOf(files).map((file) => ({ ...file, fileDesc }))

/** All that was photographed of a part, each with what it shows. */
export const photosOf = ({ beforeFiles, afterFiles, compareFiles }: RepairPartLine) => [
  ...titled(beforeFiles, '维修前照片'),
  ...titled(afterFiles, '维修后照片'),
  ...titled(compareFiles, '配件对比照片'),
]
