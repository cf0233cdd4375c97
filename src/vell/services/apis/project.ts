import { request } from '@/services/request/endpoint'
import type { Id, NearProjects, Paged, PageResult, ProjectRecord, ProjectSearch, ReceivableProject } from './types'

/** Customers' construction projects. */
export const project = {
  addProject: request<Id, ProjectRecord>('/tolmere/v1/merchantapp/project/add', 'post'),
  editProject: request<unknown, ProjectRecord>('/tolmere/v1/merchantapp/project/edit', 'post'),
  getProject: request<ProjectRecord, { id: Id }>('/tolmere/v1/merchantapp/project/get', 'get'),
  listProject: request<PageResult<ProjectRecord>, Paged<ProjectSearch>>('/tolmere/v1/merchantapp/project/page', 'get'),
  receivableProjectList: request<ReceivableProject[], { customerId: Id; search: string }>('/tolmere/v1/merchantapp/project/receivable-project-list', 'get'),
  searchNearProjects: request<ProjectRecord[], NearProjects>('/tolmere/v1/merchantapp/project/searchNearProjects', 'get'),
}
