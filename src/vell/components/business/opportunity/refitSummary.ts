import type { RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** All refit prices of a deal in one line; empty when the store refits nothing. */
export const refitSummary = (types: readonly (RefitType | null)[] | null | undefined) =>
  listOf(types)
    .map(({ refitList }) =>
      listOf(refitList)
        .map(
          ({ refitItemFullName, interiorWarehouseRefitPrice, refitUnit }) =>
            `${refitItemFullName ?? ''}${interiorWarehouseRefitPrice ?? ''}${refitUnit ?? ''}`,
        )
        .join(','),
    )
    .join('')
