import { request } from '@/services/request/endpoint'
import type {
  Cancellation,
  CancelReason,
  ChangedNotice,
  EnterApplyInfo,
  ExitApplyRecord,
  FileRecord,
  FreightReply,
  Id,
  NoticeTimeQuestion,
  NoticeTimeRule,
  OperationCheck,
  RefitConfig,
  RentingDevices,
  SentEntry,
  SentExit,
  SiteAddress,
  StockCheck,
  TimeRuleRow,
} from './types'

/** Launching, changing and cancelling notices. */
export const performance = {
  enter: {
    apply: request<EnterApplyInfo, { customerOrderId: Id }>('/zarvex/v1/tolmere/noticeticket/enter/pre-enter-apply', 'get'),
    checkNoticeTimeRule: request<NoticeTimeRule, NoticeTimeQuestion>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/check-notice-ticket-time-rule', 'post'),
    getLocation: request('/tolmere/v1/noticeticket/enter/driver/location', 'get'),
    createValid: request<StockCheck, SentEntry>('/h-tolmere/v1/noticeticket/enter/add-pre-valid', 'post'),
    create: request<unknown, SentEntry>('/tolmere/v1/noticeticket/enter/add', 'post'),
    getRefitStopper: request<RefitConfig, { bizId: Id }>('/tolmere/v1/noticeticket/enter/query-refit-stopper-by-biz-id', 'get'),
    cancel: request<OperationCheck, Cancellation & { cancelType: string }>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/cancel-notice-ticket', 'post'),
    cancelReasonList: request<(CancelReason | null)[], { noticeTicketType: string }>('/h-zarvex/v1/tolmere/notice/ticket/cancel-reason', 'get'),
    cancelReasonListExcavator: request('/h-zarvex/v1/tolmere/notice/ticket/get-biz-cancel-reasons', 'get'),
    limitationRules: request<(TimeRuleRow | null)[], { noticeTicketType: string }>('/h-zarvex/v1/tolmere/notice/ticket/limitation-rules', 'get'),
    modify: request<unknown, ChangedNotice>('/h-zarvex/v1/tolmere/notice/ticket/modify-notice-ticket', 'post'),
    operatePreCheck: request<OperationCheck, { noticeTicketId: Id; operateType: string }>('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/operate-pre-check', 'post'),
    operateTimePreCheck: request<
      OperationCheck,
      { noticeTicketId: Id; noticeTicketType: string; customerOrderId: Id; addressModel: SiteAddress; enterSiteTime: string; exitSiteTime: string }
    >('/h-zarvex/v2/app/quarloworks/notice/ticket/rule/operate-time-pre-check', 'post'),
    modifySkuStock: request('/h-zarvex/v2/app/quarloworks/notice/ticket/modify-enter-dispatch-sku-result', 'post'),
    querySkuStock: request('/h-zarvex/v2/app/quarloworks/notice/ticket/query-can-service-inventory', 'post', { writes: false }),
    launchConfirm: request<unknown, { noticeTicketId: Id; deviceInstanceIds: Id[] }>('/h-zarvex/v2/app/quarloworks/noticeticket/confirm/launch-confirm', 'post'),
    uploadSignedFile: request('/h-zarvex/v2/app/quarloworks/noticeticket/confirm/upload-signed-file', 'post'),
    getOrderFreight: request<FreightReply, { orderId: Id }>('/h-zarvex/v2/common/customer-order/get-order-freight', 'get'),
  },
  exit: {
    apply: request<ExitApplyRecord, { customerOrderId: Id }>('/zarvex/v1/tolmere/noticeticket/exit/pre-exit-apply', 'get'),
    getRentingDevices: request<RentingDevices, { customerOrderId: Id }>('/h-zarvex/v2/app/quarloworks/notice/ticket/get-renting-devices', 'post', { writes: false }),
    create: request<unknown, SentExit>('/tolmere/v1/noticeticket/exit/launch', 'post'),
  },
  updateLeaseTime: request<unknown, { serviceOrderId: Id; leaseBeginTime: string; leaseEndTime: string }>(
    '/h-zarvex/v2/app/quarloworks/service-order/excavator/update-lease-time',
    'post',
    { showLoading: true },
  ),
  confirmFilePreGenerate: request<FileRecord, { noticeTicketId: Id; fileType: number }>('/h-zarvex/v2/common/notice-ticket/pre-generate', 'post'),
}
