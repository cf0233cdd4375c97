import type { Sku, SpuMapping } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** The variant that an excavator's line stands for: the first one of its first model. */
export const skuOf = (mapping: SpuMapping | null | undefined): Sku | undefined =>
  listOf(listOf(mapping?.mappings)[0]?.skuList)[0]
