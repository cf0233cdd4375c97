import type { HeldId, Id, OutboundSpuEntry } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { storage } from '@/services/storage'

// The inspection page writes the same list: web pages reach the app's cache under this prefix.
const keyOf = (noticeId: HeldId) => `H5_CACHE_OUTBOUND_SPU_LIST_${noticeId}`

// The models are kept apart, since the inspection page's entries do not have them.
const modelsKeyOf = (noticeId: HeldId) => `outboundModels@${noticeId}`

async function modelsOf(noticeId: HeldId) {
  const models = await storage.getItem(modelsKeyOf(noticeId)).catch(() => undefined)
  return isRecord(models) ? (models as Record<string, Id>) : {}
}

/** The machines that were picked for a notice and have not gone out yet. They outlive the app's run. */
export const outboundCache = {
  async read(noticeId: HeldId): Promise<OutboundSpuEntry[]> {
    const list = await storage.getItem(keyOf(noticeId)).catch(() => undefined)
    const entries: OutboundSpuEntry[] = Array.isArray(list) ? list.filter(isRecord) : []
    const models = await modelsOf(noticeId)
    return entries.map((entry) => ({
      ...entry,
      deviceInstances: listOf(entry.deviceInstances).map((device) => ({
        modelId: models[String(device.deviceInstanceId)],
        ...device,
      })),
    }))
  },

  /** Remembers of which model a machine is, before it is picked. */
  async noteModel(noticeId: HeldId, deviceInstanceId: Id, modelId: HeldId) {
    storage.setItem(modelsKeyOf(noticeId), { ...(await modelsOf(noticeId)), [deviceInstanceId]: modelId })
  },

  /** Changes the list as it is now, with what the page has added meanwhile. */
  async change(noticeId: HeldId, make: (entries: OutboundSpuEntry[]) => OutboundSpuEntry[]) {
    storage.setItem(keyOf(noticeId), make(await outboundCache.read(noticeId)))
  },

  clear: (noticeId: HeldId) =>
    Promise.all([keyOf(noticeId), modelsKeyOf(noticeId)].map((key) => storage.removeItem(key))),
}
