import { Apis } from '@/services/apis'
import type { RepairPartLine } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { ofExcavators } from './excavatorActions'
import type { RepairDraft } from './repairFields'

const partsOf = (lines?: (RepairPartLine | null)[] | null) =>
  listOf(lines)
    .map(({ bomId, num }) => `${bomId} x ${num}`)
    .join()

/** Whether a new report has arrived: an order for the same parts of this machine waits for its approval. */
export async function isReported({ device, deviceInstanceId, errDetails }: Omit<RepairDraft, 'contract'>) {
  const query = { ...ofExcavators, statusList: [REPAIR_STATUS.AUDITING.code], searchKey: device }
  const found = listOf((await Apis.excavator.repair.page({ ...query, page: 1, size: 10 }))?.records).find(
    ({ deviceInstanceInfo }) => isSameId(deviceInstanceInfo?.id, deviceInstanceId),
  )
  if (!found) return false
  // The list need not tell an order's parts.
  const order = await Apis.excavator.repair.detail({ id: found.id })
  return partsOf(order?.details) === partsOf(errDetails)
}
