import type { RefitItem, RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

const isSameItem = (one: RefitItem, other: RefitItem) =>
  one === other || (Boolean(one.refitItemCode) && one.refitItemCode === other.refitItemCode)

/** The first item whose price was emptied, or is no number: the deal would go without it. */
export const priceless = (types: readonly RefitType[]) =>
  types
    .flatMap(({ refitList }) => listOf(refitList))
    .find(({ interiorWarehouseRefitPrice: price }) => price === '' || Number.isNaN(Number(price ?? 0)))

/** One item may stand under several types: it has one price. */
export const withPrice = (types: readonly RefitType[], changed: RefitItem, price: string) =>
  types.map((type) => ({
    ...type,
    refitList: listOf(type.refitList).map((item) =>
      isSameItem(item, changed) ? { ...item, interiorWarehouseRefitPrice: price } : item,
    ),
  }))
