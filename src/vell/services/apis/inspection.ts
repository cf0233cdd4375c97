import { request } from '@/services/request/endpoint'

/** Checking a machine when it enters and when it leaves a site. */
export const inspection = {
  enter: {
    edit: request('/tolmere/v1/merchantapp/enter-exit-notice/edit-device-check-detail', 'put'),
    detail: request('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-detail', 'get'),
    finishCheck: request('/tolmere/v1/merchantapp/enter-exit-notice/finish-device-check', 'post'),
    transportDetail: request('/tolmere/v1/merchantapp/enter-exit-notice/get-express-transport-detail', 'get'),
    getFeeType: request('/tolmere/v1/merchantapp/enter-exit-notice/list-service-extra-fee-type', 'get'),
    check: request('/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-enter-delivery', 'put'),
    driverDeviceCheckList: request('/h-tolmere/v1/merchantapp/enter-exit-notice/get-transport-detail-transport', 'get'),
    getNoticeDeviceDetail: request('/h-tolmere/v1/merchantapp/enter-exit-notice/get-notice-device-detail', 'get'),
  },
  exit: {
    finishCheck: request('/tolmere/v1/merchantapp/enter-exit-notice/check-device-exit-field', 'put'),
    detail: request('/tolmere/v1/merchantapp/enter-exit-notice/get-check-device-exit-field-info', 'get'),
    edit: request('/tolmere/v1/merchantapp/enter-exit-notice/update-check-device-exit-field-info', 'put'),
    checkDeviceBelongTicket: request('/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-ticket', 'put'),
    deviceCheckList: request('/tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list', 'get'),
    driverDeviceCheckList: request('/h-tolmere/v1/merchantapp/enter-exit-notice/get-device-check-list-transport', 'get'),
    getCheckDeviceH5Url: request('/h-zarvex/v2/app/quarloworks/notice/ticket/exit/get-check-device-h5-url', 'post'),
  },
}
