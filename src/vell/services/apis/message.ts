import { request } from '@/services/request/endpoint'
import type { Amount, Id, MessageRecord, MessageTabStat, Nothing, Paged, PageResult } from './types'

/** The message centre and the push registration. */
export const message = {
  list: request<PageResult<MessageRecord>, Paged<{ realTimeCheck: boolean }>>('/h-tolmere/v1/merchantapp/message/store/home-page', 'get'),
  unreadCount: request<Amount, { channel: string }>('/h-tolmere/v1/merchantapp/message/store/unread/count', 'get'),
  unreadTabList: request<MessageTabStat[], Nothing>('/h-tolmere/v1/merchantapp/message/store/unread/statistics', 'get', { showLoading: true }),
  noticeList: request<PageResult<MessageRecord>, Paged<{ messageSubType: string; messageType: string }>>('/h-tolmere/v1/merchantapp/message/store/notice-page', 'get'),
  read: request<unknown, Id[]>('/h-tolmere/v1/merchantapp/message/batch-read-taskIds', 'post'),
  bindingUserDevice: request<boolean, { channel: string; deviceId: string }>('/notice/v1/api/user-device/push/binding', 'post'),
  readAll: request<boolean, { channel: string; userId: Id }>('/tolmere/v1/merchantapp/home/msg-read-all', 'post'),
}
