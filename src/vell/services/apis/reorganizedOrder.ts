import { request } from '@/services/request/endpoint'
import type { Id, Nothing, Paged, PageResult, ReadyTicketCounts, ReorganizeProcessor, ReorganizePrompt, ReorganizeTicket } from './types'

/** Make-ready tickets. */
export const reorganizedOrder = {
  count: request<ReadyTicketCounts, Nothing>('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/personal-statistics', 'get'),
  list: request<PageResult<ReorganizeTicket>, Paged<{ status: string; searchKey: string }>>('/tolmere/v1/merchantapp/wms/reorganize/ticket/page', 'get'),
  processorList: request<ReorganizeProcessor[], Nothing>('/h-tolmere/v1/merchantapp/wms/reorganize/processor-list', 'get'),
  checkConfirm: request<ReorganizePrompt, { opType: string }>('/h-tolmere/v1/merchantapp/wms/reorganize/prompt/check-confirm', 'get'),
  confirm: request<boolean, { opType: string }>('/h-tolmere/v1/merchantapp/wms/reorganize/prompt/confirm', 'get', { writes: true }),
  submit: request('/h-tolmere/v1/merchantapp/wms/reorganize/ticket-detail/submit', 'post'),
  detail: request<ReorganizeTicket, { reorganizeTicketId: Id }>('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/detail', 'get'),
  dispatch: request<boolean, { processorUid: Id; reorganizeTicketId: Id }>('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/dispatch', 'post'),
}
