import type { HeldId } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { storage } from '@/services/storage'
import { store } from '@/services/store'

/** Whether a card that shows for so many seconds has had its time; it runs from the user's first look at it. */
export async function isExpired(cardId: HeldId, expire: unknown) {
  const seconds = numberOf(expire)
  if (!seconds) return false
  const key = `${cardId}_first_show_${store.state.userInfo.id}`
  const since = await storage.getItem<number>(key)
  if (!since) storage.setItem(key, Date.now())
  return Boolean(since) && Date.now() > numberOf(since) + seconds * 1000
}
