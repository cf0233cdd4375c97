import { request } from '@/services/request/endpoint'
import type { Authorizer, EntryPrepayCheck, Id, LeaseOrder, OrderApproval, OrderFunds } from './types'

/** Lease orders: creating, signing, entry approval, payments. */
export const leagueOrder = {
  detail: request<LeaseOrder>('/tolmere/v1/merchantapp/order/detail', 'get'),
  pdfSign: request<string>('/tolmere/v1/merchantapp/order/sign', 'get'),
  getDefeatList: request('/tolmere/v1/merchantapp/order/get-order-defeat', 'get'),
  cancel: request('/tolmere/v1/merchantapp/order/cancel-order', 'post', { showLoading: true }),
  offlineSign: request('/tolmere/v1/merchantapp/order/upload-sign-file', 'post', { showLoading: true }),
  approvalResult: request<OrderApproval>('/tolmere/v1/merchantapp/order/get-approve-progress', 'get'),
  authorizerList: request<Authorizer[]>('/tolmere/v1/merchantapp/customer/get-authorizer-list', 'get'),
  addAuthorizer: request<Id>('/tolmere/v1/merchantapp/customer/add-authorizer', 'post', { showLoading: true }),
  editAuthorizer: request('/tolmere/v1/merchantapp/customer/edit-authorizer', 'put', { showLoading: true }),
  deleteAuthorizer: request('/tolmere/v1/merchantapp/customer/del-authorizer', 'delete', { showLoading: true }),
  checkAuthorizerIdNumber: request('/tolmere/v1/merchantapp/customer/check-authorizer-name-id-number', 'get', { showLoading: true }),
  getCreateOrderPreInfo: request<LeaseOrder>('/tolmere/v1/merchantapp/business/get-create-order-pre-info', 'get'),
  createOrder: request('/tolmere/v1/merchantapp/business/create-order', 'post', { showLoading: true }),
  editOrder: request('/tolmere/v1/merchantapp/order/order-update-contacts', 'post', { showLoading: true }),
  enterpriseListByName: request('/h-crm/v1/crmapp/enterprise/page-by-name', 'get'),
  enterApprove: request('/tolmere/v1/merchantapp/order/enter-approve', 'post', { showLoading: true }),
  entryApplyCheck: request('/tolmere/v1/merchantapp/order/pre-customer-order-entry-apply-check', 'get'),
  availablePaymentList: request<OrderFunds>('/tolmere/v1/admin/pay/bill-pay-flow/order-available-payment/list', 'get'),
  payUseFunds: request('/tolmere/v1/admin/pay/bill-pay-flow/order-available-payment/use', 'post', { showLoading: true }),
  releaseAmount: request('/tolmere/v1/merchantapp/order/release-amount', 'put', { showLoading: true }),
  enableReleaseAmount: request<boolean>('/tolmere/v1/merchantapp/order/can-release-amount', 'get'),
  checkStageSigning: request('/tolmere/v1/merchantapp/order/pre-stage-signing', 'get'),
  getCheckStageSigningInfo: request('/tolmere/v1/merchantapp/order/get-pre-stage-signing-check-info', 'get'),
  applyStageSigning: request('/tolmere/v1/merchantapp/order/apply-stage-signing', 'post', { showLoading: true }),
  cancelStageSigning: request('/tolmere/v1/merchantapp/order/cancel-stage-signing', 'post', { showLoading: true }),
  checkEnterPrepay: request<EntryPrepayCheck>('/tolmere/v1/merchantapp/order/prepay-order-entry-apply', 'get'),
  launchEnterValid: request('/tolmere/v1/merchantapp/order/order-launch-notice-valid', 'post'),
  getQuotaReminderInfo: request('/tolmere/v1/merchantapp/esign/order/get-quota-reminder-info', 'get'),
}
