import { isLostCall } from '@/services/request/failure'

/**
 * Sends what moves a record on. When the connection breaks, it may have arrived and only the answer been lost: then
 * `isDone` says whether the record shows it, and there is no reply.
 */
export async function sendSurely<Reply>(
  send: () => Promise<Reply>,
  isDone: () => Promise<boolean>,
): Promise<Reply | undefined> {
  try {
    return await send()
  } catch (error) {
    if (!isLostCall(error) || !(await isDone().catch(() => false))) throw error
    return undefined
  }
}
