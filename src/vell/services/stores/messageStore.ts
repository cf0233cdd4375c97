import { Apis } from '../apis'
import type { Id, MessageRecord } from '../apis/types'
import { context } from '../context'
import { API_CHANNEL } from '../environments'
import { jpushUtil } from '../jpushUtil'
import { currentSession } from '../session'
import { store } from '../store'
import { initialValues } from './state'

const badgeText = (count: number) => (count > 99 ? '99+' : count > 0 ? String(count) : '')

export const messageStore = {
  initialValue: initialValues.message,

  /** Opens what the message speaks of, then marks it as read. */
  async readMessage(message: MessageRecord) {
    const { navigation } = await context()
    const { taskId, status, navigate } = message
    if (navigate?.pageName) navigation.push(navigate.pageName, { pushSource: true, ...navigate.params })
    else navigation.navigate('/message/detail', { data: message })
    if (taskId && status === 'UNREAD') await messageStore.readMessageRequest(taskId)
  },

  async readMessageRequest(taskId?: Id | null) {
    if (!taskId) throw new Error('已读消息请求，taskId为空')
    await Apis.message.read([taskId])
  },

  /** The number on the home and on the app's icon; a failed look keeps the last one. */
  async getMessageUnreadCount() {
    const session = currentSession()
    const reply = await Apis.message.unreadCount({ channel: API_CHANNEL }).catch(() => undefined)
    if (reply === undefined || session !== currentSession()) return
    const unreadCount = parseInt(String(reply), 10) || 0
    jpushUtil.setBadge(unreadCount)
    store.setState({ unreadCount, unreadCountDesc: badgeText(unreadCount) })
  },
}
