import { request } from '@/services/request/endpoint'
import type { DictItem, Id, Paged, PageResult, SentVisit, StaffSearch, VisitRecord } from './types'

/** Field visits; the leads themselves are under `clue`. */
export const lead = {
  add: request<unknown, SentVisit>('/tolmere/v1/visit/add', 'post', { showLoading: true }),
  delete: request<unknown, { id: Id }>('/tolmere/v1/visit/delete', 'get', { showLoading: true, writes: true }),
  detail: request<VisitRecord, { id: Id }>('/tolmere/v1/visit/detail', 'get', { showLoading: true }),
  page: request<PageResult<VisitRecord>, Paged<StaffSearch & { visitType: string }>>('/tolmere/v1/visit/page', 'post', { showLoading: true, writes: false }),
  getVisitPurposeDictList: request<DictItem[], { visitObjectType: string }>('/tolmere/v1/visit/get-visit-purpose-dict-list', 'get', {
    showLoading: true,
  }),
}
