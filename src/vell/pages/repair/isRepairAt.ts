import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'

/** Whether an off-site repair has come so far. */
export const isRepairAt = async (id: HeldId, ...statuses: string[]) =>
  statuses.includes((await Apis.repair.detail({ id }))?.status ?? '')

/** The same of an excavator's, whose state is told by its code. */
export async function isExcavatorRepairAt(id: HeldId, ...statuses: (keyof typeof REPAIR_STATUS)[]) {
  const order = await Apis.excavator.repair.detail({ id })
  return statuses.some((status) => REPAIR_STATUS[status].code === Number(order?.status))
}
