import type { HeldId, RepairPartLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isSameId } from '@/services/isSameId'
import { ownDraft } from '@/services/ownDraft'
import { withAddress } from '@/services/signedFile'
import { sleep } from '@/services/sleep'

export type Plan = { pickerRepairParts?: RepairPartLine[]; resultRemark: string }
type HeldPlan = Plan & { deviceInstanceId?: HeldId }

/** Gets new addresses for the plan's photos, since the old ones expire. */
async function withPhotos(plan: Plan): Promise<Plan> {
  const pickerRepairParts = await Promise.all(
    listOf(plan.pickerRepairParts).map(async (line) => ({
      ...line,
      beforeFiles: await Promise.all(listOf(line.beforeFiles).map(withAddress)),
    })),
  )
  return { ...plan, pickerRepairParts }
}

/** Longest wait for the photos' addresses, in milliseconds: the plan can be edited without them. */
const patience = 3000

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
      return Promise.race([withPhotos(held), sleep(patience).then(() => held)])
    },
    keep: (plan: Plan) => draft.change(() => ({ ...plan, deviceInstanceId })),
    drop: () => draft.change(() => null),
  }
}
