import { request } from '@/services/request/endpoint'
import type { PageResult, ReadyTicketCounts, ReorganizeProcessor, ReorganizePrompt, ReorganizeTicket } from './types'

/** Make-ready tickets. */
export const reorganizedOrder = {
  count: request<ReadyTicketCounts>('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/personal-statistics', 'get'),
  list: request<PageResult<ReorganizeTicket>>('/tolmere/v1/merchantapp/wms/reorganize/ticket/page', 'get'),
  processorList: request<ReorganizeProcessor[]>('/h-tolmere/v1/merchantapp/wms/reorganize/processor-list', 'get'),
  checkConfirm: request<ReorganizePrompt>('/h-tolmere/v1/merchantapp/wms/reorganize/prompt/check-confirm', 'get'),
  confirm: request('/h-tolmere/v1/merchantapp/wms/reorganize/prompt/confirm', 'get'),
  submit: request('/h-tolmere/v1/merchantapp/wms/reorganize/ticket-detail/submit', 'post'),
  detail: request<ReorganizeTicket>('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/detail', 'get'),
  dispatch: request('/h-tolmere/v1/merchantapp/wms/reorganize/ticket/dispatch', 'post'),
}
