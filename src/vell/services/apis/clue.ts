import { request } from '@/services/request/endpoint'
import type { Business, BusinessSaveReply, ClueRecord, ClueStatusCount, Defeat, DefeatReasonGroup, Id, Paged, PageResult, TransferFilter, TransferStore } from './types'

/** Leads that the store received; field visits are under `lead`. */
export const clue = {
  page: request<PageResult<ClueRecord>, Paged<{ storeId: Id; merchantId: Id; status: string; search: string; salesBdIds: Id[]; transferFilterStatus: string }>>(
    '/tolmere/v1/merchantapp/clue/page',
    'post',
  ),
  get: request<ClueRecord, { id: Id; storeId: Id; merchantId: Id }>('/tolmere/v1/merchantapp/clue/get', 'get'),
  add: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/add/v2', 'post', { showLoading: true }),
  edit: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/edit/v2', 'put', { showLoading: true }),
  defeat: request<unknown, Defeat>('/tolmere/v1/merchantapp/clue/defeat', 'put', { showLoading: true }),
  defeatReasonTree: request<DefeatReasonGroup[], Business>('/tolmere/v1/merchantapp/clue/defeat-reason-tree', 'get'),
  statusCount: request<ClueStatusCount[], { storeId: Id; merchantId: Id }>('/tolmere/v1/merchantapp/clue/status-count', 'get'),
  copy: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/copy/v2', 'post', { showLoading: true }),
  getTransferStoreList: request<TransferStore[], { id: Id }>('/tolmere/v1/merchantapp/clue/get-transfer-store-list', 'get'),
  getTransferFilterStatusList: request<TransferFilter[], { storeId: Id; merchantId: Id }>('/tolmere/v1/merchantapp/clue/get-transfer-filter-status-list', 'get'),
  transfer: request<unknown, { id: Id; receiveStoreId: Id; receiveMerchantId: Id }>('/tolmere/v1/merchantapp/clue/transfer', 'post', { showLoading: true }),
  dispatch: request<unknown, { id: Id; salesBdId: Id }>('/tolmere/v1/merchantapp/clue/dispatch', 'post', { showLoading: true }),
}
