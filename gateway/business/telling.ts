import type { Account } from '../seed/accounts'
import { staffOf } from '../seed/accounts'
import { messages, notice, type Message } from '../seed/messages'
import type { Key } from '../store'
import { now } from '../time'

type News = [
  kind: [code: string, name: string],
  title: string,
  content: string,
  pageName: string,
  params: object,
  outcome?: Message['outcome'],
  customerId?: Key,
]

/** Sends a message to the people who have the next step, with a link to it. */
export function tell(
  accountIds: Key[],
  ...[kind, title, content, pageName, params, outcome, customerId]: News
) {
  for (const accountId of new Set(accountIds)) {
    const text = notice(kind, title, content, pageName, params)
    messages.add({ ...text, outcome, customerId, accountId, createTime: now(), status: 'UNREAD' })
  }
}

export const staffIds = (merchantId: Key, role: Account['role']) =>
  staffOf(merchantId)
    .filter((person) => person.role === role)
    .map(({ id }) => id)
