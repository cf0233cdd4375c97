import { request } from '@/services/request/endpoint'
import type {
  Amount,
  BillDetail,
  BillYear,
  CollectionTask,
  FeesByDevice,
  FeesByMonth,
  FundSplitRecord,
  Id,
  LinkedFund,
  Nothing,
  Paged,
  PageResult,
  PrepaidOrderFee,
  PrepaymentTask,
  ProjectBillHeader,
  ProjectFigures,
  ReceivableIds,
  ReceivableRecord,
  ReceivableSearch,
  Sparse,
  Trade,
  UnlinkedFund,
} from './types'

/** Whose fees are summed up, and for which days. */
type FeeQuestion = ReceivableIds & Trade & { bizId: Id; orderId: Id; startDate: string; endDate: string }

/** Project bills, collections, and incoming funds. */
export const projectBilling = {
  homeStatistics: request<ProjectFigures, Trade>('/tolmere/v1/merchant/billing/project/home/statistics', 'get'),
  projectPage: request<PageResult<ReceivableRecord>, Paged<ReceivableSearch>>('/tolmere/v1/merchant/billing/project/query', 'post', { writes: false }),
  projectPageExc: request<PageResult<ReceivableRecord>, Paged<ReceivableSearch>>('/tolmere/v1/merchant/billing/lease/statistics/fee/page', 'post', { writes: false }),
  statisticsDetail: request<ReceivableRecord, ReceivableIds & Trade>('/tolmere/v1/merchant/billing/lease/statistics/fee/detail', 'post', { writes: false }),
  statisticsMonthly: request<FeesByMonth, FeeQuestion>('/tolmere/v1/merchant/billing/lease/statistics/fee/monthly', 'post', { writes: false }),
  statisticsDevice: request<FeesByDevice, FeeQuestion>('/tolmere/v1/merchant/billing/lease/statistics/fee/device', 'post', { writes: false }),
  billingYear: request<BillYear[], ReceivableIds>('/tolmere/v1/merchant/billing/project/aggregation/year', 'get'),
  detail: request<ProjectBillHeader, ReceivableIds>('/tolmere/v1/merchant/billing/project/get', 'get'),
  billingDetail: request<BillDetail, { id: Id }>('/tolmere/v1/merchant/billing/detail', 'get'),
  billingRule: request('/tolmere/v1/merchant/billing/rule', 'get'),
  getCustomerAccount: request('/tolmere/v1/merchant/account/customer-account/get', 'get'),
  billTips: request<Sparse<{ billRuleTip: string }>, { projectId: Id; customerId: Id; merchantSignSubjectId: Id }>('/tolmere/v1/merchant/billing/project/tips', 'get'),
  collectionPage: request<PageResult<PrepaymentTask>, Paged<{ status: number; searchStr: string; salesBdIds: Id[] }>>('/tolmere/v1/merchantapp/debt/collection/page', 'post', {
    writes: false,
  }),
  collectionCount: request<Sparse<{ count: number }>, Nothing>('/tolmere/v1/merchantapp/debt/collection/statistics', 'get'),
  checkCollectionTask: request<CollectionTask, { relateId: Id; relateType: number }>('/tolmere/v1/merchantapp/debt/collection/get-by-relate-id', 'get'),
  calcPrepayAmount: request<Sparse<{ estimatePayAmount: Amount }>, { orderId: Id; estimateRentEndTime: string }>('/tolmere/v1/merchant/charge/estimate-payment', 'get'),
  checkCustomBill: request<Sparse<{ countingFeeId: Id }>, { projectId: Id; customerId: Id; merchantSignSubjectId: Id }>('/tolmere/v1/merchant/billing/custom-bill/config', 'get'),
  unlinkedAmountList: request<PageResult<UnlinkedFund>, Paged>('/tolmere/v1/admin/pay/bill-pay-flow/unassociated-fund-flow/list', 'get'),
  linkAmount: request('/tolmere/v1/admin/pay/bill-pay-flow/project/associate', 'post'),
  orderFeesList: request<PrepaidOrderFee[], { projectId: Id; lesseeId: Id; lessorId: Id; lessorSubjectId: Id }>('/tolmere/v1/admin/pay/bill-pay-flow/order-fees/list', 'post', {
    writes: false,
  }),
  linkAmountForProjects: request<LinkedFund, { associateProjects: object[] }>('/tolmere/v1/admin/pay/bill-pay-flow/projects/associate', 'post'),
  linkAmountForOrders: request<LinkedFund, { billPayFlowId: Id; paymentAllocateAmountList: object[] }>('/tolmere/v1/admin/pay/bill-pay-flow/orders/associate', 'post'),
  amountSplitList: request<FundSplitRecord[], { payFlowSeqId: Id }>('/tolmere/v1/admin/pay/bill-pay-flow/fund-flow-split/list', 'get'),
  prepayRunOutTips: request<Sparse<{ prepaymentRunOutTips: string }>, { orderId: Id }>('/tolmere/v1/merchant/charge/prepay-run-out-tips', 'get'),
}
