import { costOf } from '@/components/business/repair/partLines'
import type { Amount, CleanFeeRow, DamageOrder, ExtraCostLine, RepairPartLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'

/** What the customer is charged altogether. */
export const totalOf = ({ bomItems, additionItems }: DamageOrder) =>
  money.print(
    money.add(...listOf(bomItems).map(costOf), ...listOf(additionItems).map(({ amount }) => amount)),
  )

/** The figures that a newly added fee starts from. */
export type Figures = {
  /** Of all that the customer has broken: hours, and what they cost. */
  hours?: string
  fee?: string
  cleanFees: CleanFeeRow[]
}

/** The sum, but nothing in place of 0, which the user would only have to delete. */
function sumOf(amounts: (Amount | null | undefined)[]) {
  const sum = money.add(...amounts)
  return numberOf(sum) ? sum : undefined
}

export const figuresOf = (lines: RepairPartLine[] | null, cleanFees: CleanFeeRow[] | null): Figures => ({
  hours: sumOf(listOf(lines).map(({ manHourAmount }) => manHourAmount)),
  fee: sumOf(listOf(lines).map(({ manHourFee }) => manHourFee)),
  cleanFees: listOf(cleanFees),
})

export const isLabour = (additionType: ExtraCostLine['additionType']) => additionType === 'MAN_HOUR'
export const isCleaning = (additionType: ExtraCostLine['additionType']) => additionType === 'CLEAN'

/** What a newly chosen fee begins with. */
export const startOf = (additionType: ExtraCostLine['additionType'], { hours, fee }: Figures) => ({
  pollutionLevel: undefined,
  num: isLabour(additionType) ? hours : undefined,
  manHourFee: isLabour(additionType) ? fee : undefined,
})

export const cleanFeeOf = (level: Amount | null | undefined, { cleanFees }: Figures) =>
  cleanFees.find(({ pollutionLevel }) => isSameId(pollutionLevel, level))?.currentAmount ?? undefined

/**
 * What changes in a line when the figures come after the form: a fixed cleaning fee, and labour that is still empty.
 */
export function lateChange(line: ExtraCostLine, figures: Figures): ExtraCostLine {
  const { additionType, pollutionLevel, num, manHourFee } = line
  if (isLabour(additionType)) return num || manHourFee ? {} : { num: figures.hours, manHourFee: figures.fee }
  const amount = isCleaning(additionType) ? cleanFeeOf(pollutionLevel, figures) : undefined
  return numberOf(amount) > 0 ? { amount } : {}
}

const isSet = (amount: Amount | null | undefined) => amount != null && amount !== ''

/** Yuan for an hour; "-" where it cannot be told. */
export const hourRateOf = (fee: Amount | null | undefined, hours: Amount | null | undefined) =>
  isSet(fee) && numberOf(hours) ? money.print(numberOf(fee) / numberOf(hours)) : '-'

/** The fee as the damage order holds it. */
export function pricedFee<Line extends ExtraCostLine>(line: Line): Line {
  if (!isLabour(line.additionType)) return line
  return { ...line, amount: line.manHourFee, price: hourRateOf(line.manHourFee, line.num) }
}
