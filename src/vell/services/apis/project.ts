import { request } from '@/services/request/endpoint'

/** Customers' construction projects. */
export const project = {
  addProject: request('/tolmere/v1/merchantapp/project/add', 'post'),
  editProject: request('/tolmere/v1/merchantapp/project/edit', 'post'),
  getProject: request('/tolmere/v1/merchantapp/project/get', 'get'),
  listProject: request('/tolmere/v1/merchantapp/project/page', 'get'),
  receivableProjectList: request('/tolmere/v1/merchantapp/project/receivable-project-list', 'get'),
  searchNearProjects: request('/tolmere/v1/merchantapp/project/searchNearProjects', 'get'),
}
