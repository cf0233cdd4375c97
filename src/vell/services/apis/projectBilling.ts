import { request } from '@/services/request/endpoint'
import type { Amount, CollectionTask, ProjectFigures, Sparse } from './types'

/** Project bills, collections, and incoming funds. */
export const projectBilling = {
  homeStatistics: request<ProjectFigures>('/tolmere/v1/merchant/billing/project/home/statistics', 'get'),
  projectPage: request('/tolmere/v1/merchant/billing/project/query', 'post'),
  projectPageExc: request('/tolmere/v1/merchant/billing/lease/statistics/fee/page', 'post'),
  statisticsDetail: request('/tolmere/v1/merchant/billing/lease/statistics/fee/detail', 'post'),
  statisticsMonthly: request('/tolmere/v1/merchant/billing/lease/statistics/fee/monthly', 'post'),
  statisticsDevice: request('/tolmere/v1/merchant/billing/lease/statistics/fee/device', 'post'),
  billingYear: request('/tolmere/v1/merchant/billing/project/aggregation/year', 'get'),
  detail: request('/tolmere/v1/merchant/billing/project/get', 'get'),
  billingDetail: request('/tolmere/v1/merchant/billing/detail', 'get'),
  billingRule: request('/tolmere/v1/merchant/billing/rule', 'get'),
  getCustomerAccount: request('/tolmere/v1/merchant/account/customer-account/get', 'get'),
  billTips: request('/tolmere/v1/merchant/billing/project/tips', 'get'),
  collectionPage: request('/tolmere/v1/merchantapp/debt/collection/page', 'post'),
  collectionCount: request<Sparse<{ count: number }>>('/tolmere/v1/merchantapp/debt/collection/statistics', 'get'),
  checkCollectionTask: request<CollectionTask>('/tolmere/v1/merchantapp/debt/collection/get-by-relate-id', 'get'),
  calcPrepayAmount: request<Sparse<{ estimatePayAmount: Amount }>>('/tolmere/v1/merchant/charge/estimate-payment', 'get'),
  checkCustomBill: request('/tolmere/v1/merchant/billing/custom-bill/config', 'get'),
  unlinkedAmountList: request('/tolmere/v1/admin/pay/bill-pay-flow/unassociated-fund-flow/list', 'get'),
  linkAmount: request('/tolmere/v1/admin/pay/bill-pay-flow/project/associate', 'post'),
  orderFeesList: request('/tolmere/v1/admin/pay/bill-pay-flow/order-fees/list', 'post'),
  linkAmountForProjects: request('/tolmere/v1/admin/pay/bill-pay-flow/projects/associate', 'post'),
  linkAmountForOrders: request('/tolmere/v1/admin/pay/bill-pay-flow/orders/associate', 'post'),
  amountSplitList: request('/tolmere/v1/admin/pay/bill-pay-flow/fund-flow-split/list', 'get'),
  prepayRunOutTips: request<Sparse<{ prepaymentRunOutTips: string }>>('/tolmere/v1/merchant/charge/prepay-run-out-tips', 'get'),
}
