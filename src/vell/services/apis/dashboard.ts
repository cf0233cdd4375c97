import { request } from '@/services/request/endpoint'

/** The customer data board. */
export const dashboard = {
  sales: {
    stat: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/statistics', 'post'),
    projectPage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/project-page', 'post'),
    customerPage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/customer-page', 'post'),
    visitPage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/visit-page', 'post'),
    cluePage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/clue-page', 'post'),
    businessPage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/business-page', 'post'),
    orderPage: request('/tolmere/v1/merchantapp/crm-data-board/sales-data/order-page', 'post'),
  },
  device: {
    stat: request('/tolmere/v1/merchantapp/crm-data-board/device-data/statistics', 'post', { showLoading: true }),
    waitEnter: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-enter-data-reference', 'post', { showLoading: true }),
    waitExit: request('/tolmere/v1/merchantapp/crm-data-board/device-data/wait-exit-data-reference', 'post', { showLoading: true }),
  },
}
