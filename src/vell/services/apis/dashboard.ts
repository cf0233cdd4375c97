import { request } from '@/services/request/endpoint'
import type {
  BusinessRecord,
  ClueRecord,
  CustomerRecord,
  DeviceStatistics,
  Id,
  Nothing,
  OrderListItem,
  Paged,
  PageResult,
  ProjectRecord,
  SalesStatistics,
  VisitRecord,
} from './types'

/** The customer data board. */
export const dashboard = {
  sales: {
    stat: request<SalesStatistics, Paged<{ timeRange: string; startDate: string; endDate: string; formatDataDuration: string; salesBdIds: Id[] }>>(
      '/tolmere/v1/merchantapp/crm-data-board/sales-data/statistics',
      'post',
    ),
    projectPage: request<PageResult<ProjectRecord>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/project-page', 'post'),
    customerPage: request<PageResult<CustomerRecord>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/customer-page', 'post'),
    visitPage: request<PageResult<VisitRecord>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/visit-page', 'post'),
    cluePage: request<PageResult<ClueRecord>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/clue-page', 'post'),
    businessPage: request<PageResult<BusinessRecord>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/business-page', 'post'),
    orderPage: request<PageResult<OrderListItem>, Nothing>('/tolmere/v1/merchantapp/crm-data-board/sales-data/order-page', 'post'),
  },
  device: {
    stat: request<DeviceStatistics, { deviceSearchDictionaryMap: Record<string, Id[]> }>('/tolmere/v1/merchantapp/crm-data-board/device-data/statistics', 'post', {
      showLoading: true,
    }),
    waitEnter: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-enter-data-reference', 'post', { showLoading: true }),
    waitExit: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-exit-data-reference', 'post', { showLoading: true }),
  },
}
