import type { RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** One item may stand under several types: it has one price. */
export const withPrice = (types: readonly RefitType[], code: string | null | undefined, price: string) =>
  types.map((type) => ({
    ...type,
    refitList: listOf(type.refitList).map((item) =>
      item.refitItemCode === code ? { ...item, interiorWarehouseRefitPrice: price } : item,
    ),
  }))
