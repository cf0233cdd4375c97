import { isLostCall } from '@/services/request/failure'

/**
 * Sends what nobody but the user does. After any failure the record is asked whether it is done: the answer may have got
 * lost, or that of an earlier try, for which this one is refused. There is no reply then.
 */
export async function sendOrFind<Reply>(
  send: () => Promise<Reply>,
  isDone: (error: unknown) => Promise<boolean>,
): Promise<Reply | undefined> {
  try {
    return await send()
  } catch (error) {
    if (!(await isDone(error).catch(() => false))) throw error
    return undefined
  }
}

/** The same for what colleagues may do as well: a refusal tells that they have, and only a lost call leaves it open. */
export const sendSurely = <Reply>(send: () => Promise<Reply>, isDone: () => Promise<boolean>) =>
  sendOrFind(send, async (error) => isLostCall(error) && isDone())
