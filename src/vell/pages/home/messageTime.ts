import { isRecent } from '@/services/instant'
import { storage } from '@/services/storage'

const LOADED_AT = 'FIRST_PAGE_MESSAGE_TIME_KEY'
const PAUSE = 300_000

/** Both homes keep in mind when they last asked for messages. */
export const noteMessages = () => storage.setItem(LOADED_AT, Date.now())

/** Whether messages were loaded so recently that there is no need to ask again. */
export async function areMessagesFresh() {
  const loadedAt = await storage.getItem<number>(LOADED_AT)
  return isRecent(Number(loadedAt), PAUSE)
}
