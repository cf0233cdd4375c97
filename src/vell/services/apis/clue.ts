import { request } from '@/services/request/endpoint'
import type { DefeatReasonGroup } from './types'

/** Leads that the store received; field visits are under `lead`. */
export const clue = {
  page: request('/tolmere/v1/merchantapp/clue/page', 'post'),
  get: request('/tolmere/v1/merchantapp/clue/get', 'get'),
  add: request('/tolmere/v1/merchantapp/clue/add/v2', 'post', { showLoading: true }),
  edit: request('/tolmere/v1/merchantapp/clue/edit/v2', 'put', { showLoading: true }),
  defeat: request('/tolmere/v1/merchantapp/clue/defeat', 'put', { showLoading: true }),
  defeatReasonTree: request<DefeatReasonGroup[]>('/tolmere/v1/merchantapp/clue/defeat-reason-tree', 'get'),
  statusCount: request('/tolmere/v1/merchantapp/clue/status-count', 'get'),
  copy: request('/tolmere/v1/merchantapp/clue/copy/v2', 'post', { showLoading: true }),
  getTransferStoreList: request('/tolmere/v1/merchantapp/clue/get-transfer-store-list', 'get'),
  getTransferFilterStatusList: request('/tolmere/v1/merchantapp/clue/get-transfer-filter-status-list', 'get'),
  transfer: request('/tolmere/v1/merchantapp/clue/transfer', 'post', { showLoading: true }),
  dispatch: request('/tolmere/v1/merchantapp/clue/dispatch', 'post', { showLoading: true }),
}
