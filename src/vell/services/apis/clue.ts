import { request } from '@/services/request/endpoint'
import type { BusinessSaveReply, ClueRecord, ClueStatusCount, DefeatReasonGroup, PageResult, TransferFilter, TransferStore } from './types'

/** Leads that the store received; field visits are under `lead`. */
export const clue = {
  page: request<PageResult<ClueRecord>>('/tolmere/v1/merchantapp/clue/page', 'post'),
  get: request<ClueRecord>('/tolmere/v1/merchantapp/clue/get', 'get'),
  add: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/add/v2', 'post', { showLoading: true }),
  edit: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/edit/v2', 'put', { showLoading: true }),
  defeat: request('/tolmere/v1/merchantapp/clue/defeat', 'put', { showLoading: true }),
  defeatReasonTree: request<DefeatReasonGroup[]>('/tolmere/v1/merchantapp/clue/defeat-reason-tree', 'get'),
  statusCount: request<ClueStatusCount[]>('/tolmere/v1/merchantapp/clue/status-count', 'get'),
  copy: request<BusinessSaveReply>('/tolmere/v1/merchantapp/clue/copy/v2', 'post', { showLoading: true }),
  getTransferStoreList: request<TransferStore[]>('/tolmere/v1/merchantapp/clue/get-transfer-store-list', 'get'),
  getTransferFilterStatusList: request<TransferFilter[]>('/tolmere/v1/merchantapp/clue/get-transfer-filter-status-list', 'get'),
  transfer: request('/tolmere/v1/merchantapp/clue/transfer', 'post', { showLoading: true }),
  dispatch: request('/tolmere/v1/merchantapp/clue/dispatch', 'post', { showLoading: true }),
}
