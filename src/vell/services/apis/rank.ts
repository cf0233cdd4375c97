import { request } from '@/services/request/endpoint'
import type { Owner, RankRow } from './types'

/** The sales ranking. */
export const rank = {
  list: request<RankRow[], Owner & { timeRange: string; rankListType: string }>('/tolmere/v1/merchantapp/rank-list/crm-rank-list', 'get', {
    showLoading: true,
  }),
}
