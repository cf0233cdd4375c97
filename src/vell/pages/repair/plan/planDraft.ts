import type { HeldId, RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isSameId } from '@/services/isSameId'
import { ownDraft } from '@/services/ownDraft'
import { withAddresses } from '@/services/signedFile'

export type Plan = { pickerRepairParts?: RepairPartLine[]; resultRemark: string }
type HeldPlan = Plan & { deviceInstanceId?: HeldId }

async function withPhotos(plan: Plan): Promise<Plan> {
  const pickerRepairParts = await Promise.all(
    listOf(plan.pickerRepairParts).map(async (line) => ({
      ...line,
      beforeFiles: await withAddresses(line.beforeFiles),
    })),
  )
  return { ...plan, pickerRepairParts }
}

/** An order's plan that is not sent yet. Another machine's parts are of no use once the order was given a new one. */
export function planDraft(id: HeldId, deviceInstanceId: HeldId) {
  const draft = ownDraft<HeldPlan | null>(`REPAIR_FILL_FAULT_INFO_CACHE_KEY_${id}`)
  return {
    async read(): Promise<Plan | undefined> {
      const held = await draft.read()
      const isForAnother =
        held?.deviceInstanceId && deviceInstanceId && !isSameId(held.deviceInstanceId, deviceInstanceId)
      if (!held || isForAnother) return undefined
      if (!held.pickerRepairParts) return held
      return withPhotos(held)
    },
    keep: (plan: Plan) => draft.change(() => ({ ...plan, deviceInstanceId })),
    drop: () => draft.change(() => null),
  }
}
