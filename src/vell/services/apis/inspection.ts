import { request } from '@/services/request/endpoint'
import type { BelongCheck, EnterInspection, ExitCheckLine, ExitInspection, FeeType, NoticeDeviceDetail, TransportDetail } from './types'

/** Checking a machine when it enters and when it leaves a site. */
export const inspection = {
  enter: {
    edit: request('/tolmere/v1/merchantapp/enter-exit-notice/edit-device-check-detail', 'put'),
    detail: request<EnterInspection>('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-detail', 'get'),
    finishCheck: request('/tolmere/v1/merchantapp/enter-exit-notice/finish-device-check', 'post'),
    transportDetail: request<TransportDetail>('/tolmere/v1/merchantapp/enter-exit-notice/get-express-transport-detail', 'get'),
    getFeeType: request<(FeeType | null)[]>('/tolmere/v1/merchantapp/enter-exit-notice/list-service-extra-fee-type', 'get'),
    check: request<BelongCheck>('/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-enter-delivery', 'put'),
    driverDeviceCheckList: request<TransportDetail>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-transport-detail-transport', 'get'),
    getNoticeDeviceDetail: request<NoticeDeviceDetail>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-notice-device-detail', 'get'),
  },
  exit: {
    finishCheck: request('/tolmere/v1/merchantapp/enter-exit-notice/check-device-exit-field', 'put'),
    detail: request<ExitInspection>('/tolmere/v1/merchantapp/enter-exit-notice/get-check-device-exit-field-info', 'get'),
    edit: request('/tolmere/v1/merchantapp/enter-exit-notice/update-check-device-exit-field-info', 'put'),
    checkDeviceBelongTicket: request<BelongCheck>('/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-ticket', 'put'),
    deviceCheckList: request<(ExitCheckLine | null)[]>('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list', 'get'),
    driverDeviceCheckList: request<(ExitCheckLine | null)[]>('/h-tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list-transport', 'get'),
    getCheckDeviceH5Url: request<string>('/h-zarvex/v2/app/quarloworks/notice/ticket/exit/get-check-device-h5-url', 'post'),
  },
}
