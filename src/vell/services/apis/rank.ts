import { request } from '@/services/request/endpoint'

/** The sales ranking. */
export const rank = {
  list: request('/tolmere/v1/merchantapp/rank-list/crm-rank-list', 'get', { showLoading: true }),
}
