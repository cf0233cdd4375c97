import { request } from '@/services/request/endpoint'
import type {
  BusinessRecord,
  ClueRecord,
  CustomerRecord,
  DeviceStatistics,
  DictionaryChoice,
  OrderListItem,
  Paged,
  PageResult,
  ProjectRecord,
  SalesPeriod,
  SalesStatistics,
  VisitRecord,
} from './types'

/** The customer data board. */
export const dashboard = {
  sales: {
    stat: request<SalesStatistics, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/statistics', 'post', { writes: false }),
    projectPage: request<PageResult<ProjectRecord>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/project-page', 'post', { writes: false }),
    customerPage: request<PageResult<CustomerRecord>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/customer-page', 'post', { writes: false }),
    visitPage: request<PageResult<VisitRecord>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/visit-page', 'post', { writes: false }),
    cluePage: request<PageResult<ClueRecord>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/clue-page', 'post', { writes: false }),
    businessPage: request<PageResult<BusinessRecord>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/business-page', 'post', { writes: false }),
    orderPage: request<PageResult<OrderListItem>, Paged<SalesPeriod>>('/tolmere/v1/merchantapp/crm-data-board/sales-data/order-page', 'post', { writes: false }),
  },
  device: {
    stat: request<DeviceStatistics, DictionaryChoice>('/tolmere/v1/merchantapp/crm-data-board/device-data/statistics', 'post', {
      showLoading: true,
      writes: false,
    }),
    waitEnter: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-enter-data-reference', 'post', { showLoading: true }),
    waitExit: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-exit-data-reference', 'post', { showLoading: true }),
  },
}
