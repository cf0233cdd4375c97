import { request } from '@/services/request/endpoint'
import type { Id, RankRow } from './types'

/** The sales ranking. */
export const rank = {
  list: request<RankRow[], { storeId: Id; merchantId: Id; timeRange: string; rankListType: string }>('/tolmere/v1/merchantapp/rank-list/crm-rank-list', 'get', {
    showLoading: true,
  }),
}
