import { request } from '@/services/request/endpoint'
import type { DictItem, PageResult, VisitRecord } from './types'

/** Field visits; the leads themselves are under `clue`. */
export const lead = {
  add: request('/tolmere/v1/visit/add', 'post', { showLoading: true }),
  delete: request('/tolmere/v1/visit/delete', 'get', { showLoading: true }),
  detail: request<VisitRecord>('/tolmere/v1/visit/detail', 'get', { showLoading: true }),
  page: request<PageResult<VisitRecord>>('/tolmere/v1/visit/page', 'post', { showLoading: true }),
  getVisitPurposeDictList: request<DictItem[]>('/tolmere/v1/visit/get-visit-purpose-dict-list', 'get', {
    showLoading: true,
  }),
}
