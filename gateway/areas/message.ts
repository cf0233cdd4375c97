import { Apis } from '@/services/apis'
import type { MessageTabStat } from '@/services/apis/types'
import { on } from '../endpoints'
import { messages, messagesOf, type Message } from '../seed/messages'

const isUnread = ({ status }: Message) => status === 'UNREAD'

const record = ({ accountId, ...message }: Message) => ({ ...message, taskId: message.id })

const read = (message: Message) => messages.update(message.id, { status: 'READ' })

/** The home feed keeps what is still to be read or done. */
on(Apis.message.list, (call) => call.page(messagesOf(call.account.id).filter(isUnread).map(record)))

on(Apis.message.unreadCount, (call) => messagesOf(call.account.id).filter(isUnread).length)

on(Apis.message.unreadTabList, (call) => {
  const tabs = new Map<string, MessageTabStat & { unreadCount: number }>()
  for (const message of messagesOf(call.account.id)) {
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
  const found = messagesOf(call.account.id).filter(
    (row) => (!type || row.messageType === type) && (!subType || row.messageSubType === subType),
  )
  return call.page(found.map(record))
})

on(Apis.message.read, (call) => {
  const ids = call.list.map(String)
  messagesOf(call.account.id)
    .filter(({ id }) => ids.includes(id))
    .forEach(read)
  return true
})

on(Apis.message.readAll, (call) => {
  messagesOf(call.account.id).filter(isUnread).forEach(read)
  return true
})

on(Apis.message.bindingUserDevice, () => true)
