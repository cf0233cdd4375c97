import { request } from '@/services/request/endpoint'
import type { Amount, MessageRecord, MessageTabStat, PageResult } from './types'

/** The message centre and the push registration. */
export const message = {
  list: request<PageResult<MessageRecord>>('/h-tolmere/v1/merchantapp/message/store/home-page', 'get'),
  unreadCount: request<Amount>('/h-tolmere/v1/merchantapp/message/store/unread/count', 'get'),
  unreadTabList: request<MessageTabStat[]>('/h-tolmere/v1/merchantapp/message/store/unread/statistics', 'get', { showLoading: true }),
  noticeList: request<PageResult<MessageRecord>>('/h-tolmere/v1/merchantapp/message/store/notice-page', 'get'),
  read: request('/h-tolmere/v1/merchantapp/message/batch-read-taskIds', 'post'),
  bindingUserDevice: request('/notice/v1/api/user-device/push/binding', 'post'),
  readAll: request('/tolmere/v1/merchantapp/home/msg-read-all', 'post'),
}
