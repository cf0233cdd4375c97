import { request } from '@/services/request/endpoint'
import type {
  Amount,
  Authorizer,
  CancelReasonGroup,
  EnterpriseSuggestion,
  EntryPrepayCheck,
  HeldId,
  Id,
  LeaseOrder,
  Nothing,
  OrderApproval,
  OrderCreateReply,
  OrderFunds,
  OrderSaveReply,
  Paged,
  PageResult,
  QuotaReminder,
  SignedPapers,
  StageSigningCheck,
  StartedApproval,
} from './types'

/** Lease orders: creating, signing, entry approval, payments. */
export const leagueOrder = {
  detail: request<LeaseOrder, { orderId: Id }>('/tolmere/v1/merchantapp/order/detail', 'get'),
  pdfSign: request<string, { id: Id; subjectId: Id; pdfTemplate: string }>('/tolmere/v1/merchantapp/order/sign', 'get'),
  getDefeatList: request<CancelReasonGroup[], { pid: number }>('/tolmere/v1/merchantapp/order/get-order-defeat', 'get'),
  cancel: request<unknown, { customerOrderId: Id; defeatId: Id; defeatSubId: Id; defeatCauseDesc: string }>('/tolmere/v1/merchantapp/order/cancel-order', 'post', {
    showLoading: true,
  }),
  offlineSign: request<unknown, SignedPapers>('/tolmere/v1/merchantapp/order/upload-sign-file', 'post', { showLoading: true }),
  approvalResult: request<OrderApproval, { orderId: Id }>('/tolmere/v1/merchantapp/order/get-approve-progress', 'get'),
  authorizerList: request<Authorizer[], { id: Id }>('/tolmere/v1/merchantapp/customer/get-authorizer-list', 'get'),
  addAuthorizer: request<Id, Authorizer>('/tolmere/v1/merchantapp/customer/add-authorizer', 'post', { showLoading: true }),
  editAuthorizer: request<unknown, Authorizer>('/tolmere/v1/merchantapp/customer/edit-authorizer', 'put', { showLoading: true }),
  deleteAuthorizer: request<unknown, { id: Id }>('/tolmere/v1/merchantapp/customer/del-authorizer', 'delete', { showLoading: true }),
  checkAuthorizerIdNumber: request<boolean, { authorizerName: string; authorizerIdNumber: string }>('/tolmere/v1/merchantapp/customer/check-authorizer-name-id-number', 'get', {
    showLoading: true,
  }),
  getCreateOrderPreInfo: request<LeaseOrder, { id: Id }>('/tolmere/v1/merchantapp/business/get-create-order-pre-info', 'get'),
  createOrder: request<OrderCreateReply, { id: Id; lessorContactPersonName: string; lessorContactPersonPhone: string; authorizerList: Authorizer[] }>(
    '/tolmere/v1/merchantapp/business/create-order',
    'post',
    { showLoading: true },
  ),
  editOrder: request<OrderSaveReply, { id: Id; authorizers: Authorizer[]; partyAContacts: string; partyAPhone: string }>(
    '/tolmere/v1/merchantapp/order/order-update-contacts',
    'post',
    { showLoading: true },
  ),
  enterpriseListByName: request<PageResult<EnterpriseSuggestion>, Paged<{ name: string }>>('/h-crm/v1/crmapp/enterprise/page-by-name', 'get'),
  enterApprove: request<
    StartedApproval,
    { customerOrderId: Id; enterpriseId: Id; enterpriseName: string; estimateSignBackDate: string; legalPerson: string; unifiedSocialCreditCode: string }
  >('/tolmere/v1/merchantapp/order/enter-approve', 'post', { showLoading: true }),
  entryApplyCheck: request('/tolmere/v1/merchantapp/order/pre-customer-order-entry-apply-check', 'get'),
  availablePaymentList: request<OrderFunds, { orderId: Id }>('/tolmere/v1/admin/pay/bill-pay-flow/order-available-payment/list', 'get'),
  payUseFunds: request<unknown, { orderId: Id; orderPaymentList: { billPayFlowId: HeldId; payAmount: Amount | null | undefined }[] }>(
    '/tolmere/v1/admin/pay/bill-pay-flow/order-available-payment/use',
    'post',
    { showLoading: true },
  ),
  releaseAmount: request<unknown, { id: Id }>('/tolmere/v1/merchantapp/order/release-amount', 'put', { showLoading: true }),
  enableReleaseAmount: request<boolean, { orderId: Id }>('/tolmere/v1/merchantapp/order/can-release-amount', 'get'),
  checkStageSigning: request('/tolmere/v1/merchantapp/order/pre-stage-signing', 'get'),
  getCheckStageSigningInfo: request<StageSigningCheck, { orderId: Id }>('/tolmere/v1/merchantapp/order/get-pre-stage-signing-check-info', 'get'),
  applyStageSigning: request<unknown, { orderId: Id }>('/tolmere/v1/merchantapp/order/apply-stage-signing', 'post', { showLoading: true }),
  cancelStageSigning: request<unknown, { orderId: Id }>('/tolmere/v1/merchantapp/order/cancel-stage-signing', 'post', { showLoading: true }),
  checkEnterPrepay: request<EntryPrepayCheck, { orderId: Id }>('/tolmere/v1/merchantapp/order/prepay-order-entry-apply', 'get'),
  launchEnterValid: request('/tolmere/v1/merchantapp/order/order-launch-notice-valid', 'post'),
  getQuotaReminderInfo: request<QuotaReminder, Nothing>('/tolmere/v1/merchantapp/esign/order/get-quota-reminder-info', 'get'),
}
