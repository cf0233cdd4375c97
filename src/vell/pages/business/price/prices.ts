import type { RefitItem, RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { plainAmount } from '@/services/money'

const isSameItem = (one: RefitItem, other: RefitItem) =>
  one === other || (Boolean(one.refitItemCode) && one.refitItemCode === other.refitItemCode)

const isPrice = (price: unknown) => /^(\d+\.?|\d*\.\d+)$/.test(String(price))

/** The first item whose price was emptied, or is none: the deal would go without it. */
export const priceless = (types: readonly RefitType[]) =>
  types
    .flatMap(({ refitList }) => listOf(refitList))
    .find(({ interiorWarehouseRefitPrice: price }) => !isPrice(price ?? 0))

const withItems = (types: readonly RefitType[], change: (item: RefitItem) => RefitItem) =>
  types.map((type) => ({ ...type, refitList: listOf(type.refitList).map(change) }))

/** One item may stand under several types: it has one price. */
export const withPrice = (types: readonly RefitType[], changed: RefitItem, price: string) =>
  withItems(types, (item) =>
    isSameItem(item, changed) ? { ...item, interiorWarehouseRefitPrice: price } : item,
  )

export const asSent = (types: readonly RefitType[]) =>
  withItems(types, ({ interiorWarehouseRefitPrice: price, ...item }) => ({
    ...item,
    interiorWarehouseRefitPrice: plainAmount(price),
  }))
