import type { HeldId, RepairPartLine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { ownDraft } from '@/services/ownDraft'

export type Plan = { pickerRepairParts?: RepairPartLine[]; resultRemark: string }
type HeldPlan = Plan & { deviceInstanceId?: HeldId }

/** An order's plan that is not sent yet. Another machine's parts are of no use once the order was given a new one. */
export function planDraft(id: HeldId, deviceInstanceId: HeldId) {
  const draft = ownDraft<HeldPlan | null>(`REPAIR_FILL_FAULT_INFO_CACHE_KEY_${id}`)
  return {
    async read(): Promise<Plan | undefined> {
      const held = await draft.read()
      const isForAnother =
        held?.deviceInstanceId && deviceInstanceId && !isSameId(held.deviceInstanceId, deviceInstanceId)
      return isForAnother ? undefined : (held ?? undefined)
    },
    keep: (plan: Plan) => draft.change(() => ({ ...plan, deviceInstanceId })),
    drop: () => draft.change(() => null),
  }
}
