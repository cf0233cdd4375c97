import type { Account } from '../../records/accounts'
import { messages } from '../../records/messages'
import { now } from '../../time'
import { watch } from './news'

/** Lets somebody do something, and tells the others who have the next step because of it, or have to know. */
export function tellNext<Result>(doer: Account | undefined, act: () => Result): Result {
  const findNews = watch()
  const result = act()
  for (const { accountId, about, text, outcome } of findNews()) {
    if (accountId === doer?.id) continue
    // What waits for him once more comes up anew, and what has changed again is told by its last state alone.
    for (const earlier of messages.all()) {
      if (earlier.about === about && earlier.accountId === accountId) messages.remove(earlier)
    }
    messages.add({ ...text(), text, about, outcome, accountId, createTime: now(), status: 'UNREAD' })
  }
  return result
}
