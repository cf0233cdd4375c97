import { Apis } from '@/services/apis'
import type { MessageTabStat } from '@/services/apis/types'
import { on, type Call } from '../endpoints'
import { messages, newestFirst, type Message } from '../records/messages'

const own = (call: Call) => newestFirst(call.list(messages))

/** A message whose task is done counts as read. */
const statusOf = ({ status, outcome }: Message) => (status === 'UNREAD' && outcome?.() ? 'READ' : status)
const isUnread = (message: Message) => statusOf(message) === 'UNREAD'

function record(call: Call, message: Message) {
  const { accountId, about, bannerUrl, outcome, text, ...kept } = message
  const done = outcome?.()
  const shown = outcome && !done ? { ...kept, ...text?.() } : kept
  const { id, navigate, buttons } = shown
  return {
    ...shown,
    taskId: id,
    status: statusOf(message),
    bannerUrl: bannerUrl && call.address(bannerUrl),
    navigate: navigate && { ...navigate, ...done },
    buttons: buttons?.map((button) => ({ ...button, ...done })),
  }
}

const read = (message: Message) => messages.update(message, { status: 'READ' })

/** News stays in the home feed until it is read, a task until it is done or has run out. */
const isOpen = (message: Message) =>
  message.messageType === 'TASK' ? message.status !== 'EXPIRED' && !message.outcome?.() : isUnread(message)

/** What each user's feed held at its first page: what he reads meanwhile must not shift the next pages. */
const feeds = new Map<string, Message[]>()

on(Apis.message.list, (call) => {
  const { id } = call.account
  if (call.text('page') === '1' || !feeds.has(id)) feeds.set(id, own(call).filter(isOpen))
  return call.page((feeds.get(id) ?? []).map((message) => record(call, message)))
})

on(Apis.message.unreadCount, (call) => call.list(messages).filter(isUnread).length)

on(Apis.message.unreadTabList, (call) => {
  const tabs = new Map<string, MessageTabStat & { unreadCount: number }>()
  for (const message of call.list(messages)) {
    const { messageType, messageSubType, messageSubTypeDesc } = message
    const messageTypeDesc = messageType === 'TASK' ? '任务' : '通知'
    const key = `${messageType} ${messageSubType}`
    const tab = tabs.get(key) ?? {
      messageType,
      messageTypeDesc,
      messageSubType,
      messageSubTypeDesc,
      unreadCount: 0,
    }
    tabs.set(key, { ...tab, unreadCount: tab.unreadCount + Number(isUnread(message)) })
  }
  return [...tabs.values()]
})

on(Apis.message.noticeList, (call) => {
  const [type, subType] = [call.text('messageType'), call.text('messageSubType')]
  const found = own(call).filter(
    (row) => (!type || row.messageType === type) && (!subType || row.messageSubType === subType),
  )
  return call.page(found.map((message) => record(call, message)))
})

on(Apis.message.read, (call) => {
  const ids = call.items.map(String)
  call
    .list(messages)
    .filter(({ id }) => ids.includes(id))
    .forEach(read)
  return true
})

on(Apis.message.readAll, (call) => {
  call.list(messages).filter(isUnread).forEach(read)
  return true
})

on(Apis.message.bindingUserDevice, () => true)
