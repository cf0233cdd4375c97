import { request } from '@/services/request/endpoint'
import type {
  BusinessSaveReply,
  ClueRecord,
  ClueSearch,
  ClueStatusCount,
  Defeat,
  DefeatReasonGroup,
  Id,
  Owner,
  Paged,
  PageResult,
  Trade,
  TransferFilter,
  TransferStore,
} from './types'

/** Leads that the store received; field visits are under `lead`. */
export const clue = {
  page: request<PageResult<ClueRecord>, Paged<ClueSearch>>('/tolmere/v1/merchantapp/clue/page', 'post', { writes: false }),
  get: request<ClueRecord, Owner & { id: Id }>('/tolmere/v1/merchantapp/clue/get', 'get'),
  add: request<BusinessSaveReply, ClueRecord>('/tolmere/v1/merchantapp/clue/add/v2', 'post', { showLoading: true }),
  edit: request<BusinessSaveReply, ClueRecord>('/tolmere/v1/merchantapp/clue/edit/v2', 'put', { showLoading: true }),
  defeat: request<unknown, Defeat>('/tolmere/v1/merchantapp/clue/defeat', 'put', { showLoading: true }),
  defeatReasonTree: request<DefeatReasonGroup[], Trade>('/tolmere/v1/merchantapp/clue/defeat-reason-tree', 'get'),
  statusCount: request<ClueStatusCount[], Owner>('/tolmere/v1/merchantapp/clue/status-count', 'get'),
  copy: request<BusinessSaveReply, ClueRecord>('/tolmere/v1/merchantapp/clue/copy/v2', 'post', { showLoading: true }),
  getTransferStoreList: request<TransferStore[], { id: Id }>('/tolmere/v1/merchantapp/clue/get-transfer-store-list', 'get'),
  getTransferFilterStatusList: request<TransferFilter[], Owner>('/tolmere/v1/merchantapp/clue/get-transfer-filter-status-list', 'get'),
  transfer: request<unknown, { id: Id; receiveStoreId: Id; receiveMerchantId: Id }>('/tolmere/v1/merchantapp/clue/transfer', 'post', { showLoading: true }),
  dispatch: request<unknown, { id: Id; salesBdId: Id }>('/tolmere/v1/merchantapp/clue/dispatch', 'post', { showLoading: true }),
}
