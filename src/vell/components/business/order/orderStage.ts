import type { LeaseOrder } from '@/services/apis/types'

const stageTexts = ['分段签约，待个人签约', '分段签约，待企业换签', '分段签约完成']

/** 0 the person has to sign, 1 the enterprise has to, 2 both have; nothing for the other orders. */
export function stageOf({ stageSigningFlag, stageSigning }: LeaseOrder): number | undefined {
  const stage = stageSigning?.stageSigningStatus ?? undefined
  return stageSigningFlag && stage !== undefined ? Number(stage) : undefined
}

/** How far an order is that is signed first by a person and then by his enterprise. */
export const stageTextOf = (order: LeaseOrder) =>
  order.stageSigningFlag
    ? order.stageSigning?.stageSigningStatusDesc || stageTexts[stageOf(order) ?? -1]
    : undefined

/** Until both have signed, an order shows who has to sign next in place of its parties. */
export function cardOf(order: LeaseOrder): 'settled' | 'staged' | undefined {
  const stage = stageOf(order)
  if (!order.stageSigningFlag || (stage !== undefined && stage >= 2)) return 'settled'
  return stage === 0 || stage === 1 ? 'staged' : undefined
}
