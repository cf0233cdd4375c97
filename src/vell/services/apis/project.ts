import { request } from '@/services/request/endpoint'
import type { Id, PageResult, ProjectRecord, ReceivableProject } from './types'

/** Customers' construction projects. */
export const project = {
  addProject: request<Id>('/tolmere/v1/merchantapp/project/add', 'post'),
  editProject: request('/tolmere/v1/merchantapp/project/edit', 'post'),
  getProject: request<ProjectRecord>('/tolmere/v1/merchantapp/project/get', 'get'),
  listProject: request<PageResult<ProjectRecord>>('/tolmere/v1/merchantapp/project/page', 'get'),
  receivableProjectList: request<ReceivableProject[]>('/tolmere/v1/merchantapp/project/receivable-project-list', 'get'),
  searchNearProjects: request<ProjectRecord[]>('/tolmere/v1/merchantapp/project/searchNearProjects', 'get'),
}
