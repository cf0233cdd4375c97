import type { Account } from '../seed/accounts'
import { staffOf } from '../seed/accounts'
import { messages, notice } from '../seed/messages'
import type { Key } from '../store'
import { now } from '../time'

type News = [
  kind: [code: string, name: string],
  title: string,
  content: string,
  pageName: string,
  params: object,
]

/** Lets those who have to go on with something know of it, and leads them there. */
export function tell(accountIds: Key[], ...news: News) {
  for (const accountId of new Set(accountIds)) {
    messages.add({ ...notice(...news), accountId, createTime: now(), status: 'UNREAD' })
  }
}

export const staffIds = (merchantId: Key, role: Account['role']) =>
  staffOf(merchantId)
    .filter((person) => person.role === role)
    .map(({ id }) => id)
