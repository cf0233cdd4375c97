import { request } from '@/services/request/endpoint'
import type {
  CancelReason,
  EnterApplyInfo,
  ExitApplyRecord,
  FileRecord,
  FreightReply,
  NoticeTimeRule,
  OperationCheck,
  RefitConfig,
  RentingDevices,
  StockCheck,
  TimeRuleRow,
} from './types'

/** Launching, changing and cancelling notices. */
export const performance = {
  enter: {
    apply: request<EnterApplyInfo>('/zarvex/v1/tolmere/noticeticket/enter/pre-enter-apply', 'get'),
    checkNoticeTimeRule: request<NoticeTimeRule>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/check-notice-ticket-time-rule', 'post'),
    getLocation: request('/tolmere/v1/noticeticket/enter/driver/location', 'get'),
    createValid: request<StockCheck>('/h-tolmere/v1/noticeticket/enter/add-pre-valid', 'post'),
    create: request('/tolmere/v1/noticeticket/enter/add', 'post'),
    getRefitStopper: request<RefitConfig>('/tolmere/v1/noticeticket/enter/query-refit-stopper-by-biz-id', 'get'),
    cancel: request<OperationCheck>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/cancel-notice-ticket', 'post'),
    cancelReasonList: request<(CancelReason | null)[]>('/h-zarvex/v1/tolmere/notice/ticket/cancel-reason', 'get'),
    cancelReasonListExcavator: request('/h-zarvex/v1/tolmere/notice/ticket/get-biz-cancel-reasons', 'get'),
    limitationRules: request<(TimeRuleRow | null)[]>('/h-zarvex/v1/tolmere/notice/ticket/limitation-rules', 'get'),
    modify: request('/h-zarvex/v1/tolmere/notice/ticket/modify-notice-ticket', 'post'),
    operatePreCheck: request<OperationCheck>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/operate-pre-check', 'post'),
    operateTimePreCheck: request<OperationCheck>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/operate-time-pre-check', 'post'),
    modifySkuStock: request('/h-zarvex/v2/app/quarloworks/notice/ticket/modify-enter-dispatch-sku-result', 'post'),
    querySkuStock: request('/h-zarvex/v2/app/quarloworks/notice/ticket/query-can-service-inventory', 'post'),
    launchConfirm: request('/h-zarvex/v2/app/quarloworks/noticeticket/confirm/launch-confirm', 'post'),
    uploadSignedFile: request('/h-zarvex/v2/app/quarloworks/noticeticket/confirm/upload-signed-file', 'post'),
    getOrderFreight: request<FreightReply>('/h-zarvex/v2/common/customer-order/get-order-freight', 'get'),
  },
  exit: {
    apply: request<ExitApplyRecord>('/zarvex/v1/tolmere/noticeticket/exit/pre-exit-apply', 'get'),
    getRentingDevices: request<RentingDevices>('/h-zarvex/v2/app/quarloworks/notice/ticket/get-renting-devices', 'post'),
    create: request('/tolmere/v1/noticeticket/exit/launch', 'post'),
  },
  updateLeaseTime: request('/h-zarvex/v2/app/quarloworks/service-order/excavator/update-lease-time', 'post', { showLoading: true }),
  confirmFilePreGenerate: request<FileRecord>('/h-zarvex/v2/common/notice-ticket/pre-generate', 'post'),
}
