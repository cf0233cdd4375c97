import type { EnterApplyDevice, RefitItem, RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

/** The services after a press on one: of each type there is one at most, and a second press takes it back. */
export function withRefit(chosen: readonly RefitItem[], type: RefitType, item: RefitItem): RefitItem[] {
  const { refitTypeCode, categoryName } = type
  const index = chosen.findIndex((other) => other.refitTypeCode === refitTypeCode)
  const taken = { ...item, refitTypeCode, categoryName }
  if (index < 0) return [...chosen, taken]
  const isTakenBack = chosen[index]?.refitItemCode === item.refitItemCode
  return chosen.flatMap((old, at) => (at !== index ? old : isTakenBack ? [] : taken))
}

/** What the refitting of a line's machines costs. */
export const refitTotal = ({ num, refitStoppers }: EnterApplyDevice) =>
  money.add(
    ...listOf(refitStoppers).map(({ interiorWarehouseRefitPrice }) =>
      money.multiply(num, interiorWarehouseRefitPrice),
    ),
  )
