import type { HeldId, OutboundSpuEntry } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { storage } from '@/services/storage'

// The inspection page writes the same list: web pages reach the app's cache under this prefix.
const keyOf = (noticeId: HeldId) => `H5_CACHE_OUTBOUND_SPU_LIST_${noticeId}`

/** The machines that were picked for a notice and have not gone out yet. They outlive the app's run. */
export const outboundCache = {
  async read(noticeId: HeldId): Promise<OutboundSpuEntry[]> {
    const list = await storage.getItem(keyOf(noticeId)).catch(() => undefined)
    return Array.isArray(list) ? list.filter(isRecord) : []
  },

  /** Changes the list as it is now, with what the page has added meanwhile. */
  async change(noticeId: HeldId, make: (entries: OutboundSpuEntry[]) => OutboundSpuEntry[]) {
    storage.setItem(keyOf(noticeId), make(await outboundCache.read(noticeId)))
  },

  clear: (noticeId: HeldId) => storage.removeItem(keyOf(noticeId)),
}
