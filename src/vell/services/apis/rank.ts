import { request } from '@/services/request/endpoint'
import type { RankRow } from './types'

/** The sales ranking. */
export const rank = {
  list: request<RankRow[]>('/tolmere/v1/merchantapp/rank-list/crm-rank-list', 'get', { showLoading: true }),
}
