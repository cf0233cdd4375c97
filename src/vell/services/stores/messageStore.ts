/*
 * Opens messages, marks them as read and keeps the unread count. Marking goes to the server first,
 * then into `readTaskIds`, and then loads the count anew. Replies that belong to an earlier
 * session are dropped before they touch the store or the badge.
 */
import { Apis } from '../apis'
import type { Id, MessageRecord } from '../apis/types'
import { navigate } from '../context'
import { API_CHANNEL } from '../environments'
import { eventEmitter } from '../events'
import { jpushUtil } from '../jpushUtil'
import { openTarget } from '../openTarget'
import { currentSession } from '../session'
import { store } from '../store'
import { takeNewest } from '../takeNewest'
import { initialValues } from './state'

/**
 * 99 shows as "99", 100 as "99+", and zero or less as no text.
 */
const badgeText = (count: number) => (count > 99 ? '99+' : count > 0 ? String(count) : '')

export const messageStore = {
  initialValue: initialValues.message,

  /** Opens what the message speaks of, then marks it as read. */
  async readMessage(message: MessageRecord) {
    const { taskId, status, navigate: target } = message
    if (!(await openTarget(target, { way: 'push', params: { pushSource: true } }))) {
      await navigate('/message/detail', { data: message })
    }
    if (!taskId || status !== 'UNREAD') return
    // Has to be looked up before the request, which adds the id itself; afterwards the message
    // would pass for one already read.
    const isFirst = !store.state.readTaskIds.includes(String(taskId))
    await messageStore.readMessageRequest(taskId)
    if (isFirst) eventEmitter.emit('message:read', message)
  },

  async readMessageRequest(taskId?: Id | null) {
    if (!taskId) throw new Error('已读消息请求，taskId为空')
    const session = currentSession()
    await Apis.message.read([taskId])
    if (session !== currentSession()) return
    store.setState({ readTaskIds: [...store.state.readTaskIds, String(taskId)] })
    void messageStore.getMessageUnreadCount()
  },

  /** The number on the home and on the app's icon; when it can't be loaded the last one stays. */
  async getMessageUnreadCount() {
    const session = currentSession()
    const take = (reply: unknown) => {
      if (session !== currentSession()) return
      // The reply may be a number or a text: "7" gives 7, while null gives NaN and so 0.
      const unreadCount = parseInt(String(reply), 10) || 0
      jpushUtil.setBadge(unreadCount)
      store.setState({ unreadCount, unreadCountDesc: badgeText(unreadCount) })
    }
    await takeNewest('unread', () => Apis.message.unreadCount({ channel: API_CHANNEL }), take).catch(
      () => undefined,
    )
  },
}
