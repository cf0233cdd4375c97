import { request } from '@/services/request/endpoint'
import type { BelongCheck, EnterInspection, ExitCheckLine, ExitInspection, FeeType, Id, Nothing, NoticeDeviceDetail, TransportDetail } from './types'

type Machine = { noticeTicketId: Id; deviceInstanceId: Id }
type Entry = Machine & EnterInspection & { transportId: Id; transportWorkId: Id }
type Exit = Machine & Omit<ExitInspection, 'isExit'> & { deviceNo: string }

/** Checking a machine when it enters and when it leaves a site. */
export const inspection = {
  enter: {
    edit: request<unknown, Entry>('/tolmere/v1/merchantapp/enter-exit-notice/edit-device-check-detail', 'put'),
    detail: request<EnterInspection, Machine & { transportWorkId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-detail', 'get'),
    finishCheck: request<unknown, Entry>('/tolmere/v1/merchantapp/enter-exit-notice/finish-device-check', 'post'),
    transportDetail: request<TransportDetail, { noticeTicketId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-express-transport-detail', 'get'),
    getFeeType: request<(FeeType | null)[], Nothing>('/tolmere/v1/merchantapp/enter-exit-notice/list-service-extra-fee-type', 'get'),
    check: request<BelongCheck, { noticeId: Id; noticeType: string; ticketId: Id; transportWorkOrderId: Id; deviceInstanceId: Id }>(
      '/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-enter-delivery',
      'put',
    ),
    driverDeviceCheckList: request<TransportDetail, { transportWorkOrderId: Id }>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-transport-detail-transport', 'get'),
    getNoticeDeviceDetail: request<NoticeDeviceDetail, { noticeTicketId: Id }>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-notice-device-detail', 'get'),
  },
  exit: {
    finishCheck: request<unknown, Exit>('/tolmere/v1/merchantapp/enter-exit-notice/check-device-exit-field', 'put'),
    detail: request<ExitInspection, Machine>('/tolmere/v1/merchantapp/enter-exit-notice/get-check-device-exit-field-info', 'get'),
    edit: request<unknown, Exit>('/tolmere/v1/merchantapp/enter-exit-notice/update-check-device-exit-field-info', 'put'),
    checkDeviceBelongTicket: request<BelongCheck, { noticeId: Id; noticeType: string; deviceInstanceId: Id }>(
      '/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-ticket',
      'put',
    ),
    deviceCheckList: request<(ExitCheckLine | null)[], { noticeId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list', 'get'),
    driverDeviceCheckList: request<(ExitCheckLine | null)[], { transportWorkOrderId: Id }>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list-transport', 'get'),
    getCheckDeviceH5Url: request<string>('/h-zarvex/v2/app/quarloworks/notice/ticket/exit/get-check-device-h5-url', 'post'),
  },
}
