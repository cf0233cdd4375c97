import { request } from '@/services/request/endpoint'
import type { DeliveryParty, EnterFreightReply, Id, NoticeDeviceRequirement, NoticePerson, NoticeTicket, Sparse } from './types'

/** Entry and exit notices: details, the customer's confirmation, trained staff. */
export const enter = {
  notice: {
    detail: request<NoticeTicket>('/tolmere/v1/merchantapp/enter-exit-notice/get-notice-detail', 'get', { showLoading: true }),
    exitDetail: request<NoticeTicket>('/tolmere/v1/merchantapp/enter-exit-notice/get-exit-notice-detail', 'get', { showLoading: true }),
    conformDeviceEnter: request('/tolmere/v1/merchantapp/enter-exit-notice/send-customer-confirmation', 'get', { showLoading: true }),
    conformDeviceExit: request('/tolmere/v1/merchantapp/enter-exit-notice/send-customer-exit-confirmation', 'get', { showLoading: true }),
    driverSendConfirm: request('/tolmere/v1/transport/transport-work-order/driver-send-confirm', 'get'),
    addTraner: request<Id>('/tolmere/v1/merchantapp/enter-exit-notice/add-training-staff', 'post', { showLoading: true }),
    editTraner: request('/tolmere/v1/merchantapp/enter-exit-notice/edit-training-staff', 'post', { showLoading: true }),
    deleteTraner: request('/tolmere/v1/merchantapp/enter-exit-notice/remove-training-staff', 'post', { showLoading: true }),
    getNoticeDeviceRequirements: request<(NoticeDeviceRequirement | null)[]>('/h-zarvex/v2/common/notice-ticket/get-notice-device-requirements', 'get'),
    updateLeaseTime: request('/h-zarvex/v2/app/quarloworks/notice-ticket/confirm/update-lease-time', 'post'),
    signConfirmOrder: request('/h-zarvex/v2/app/quarloworks/notice-ticket/confirm/sign-confirm-order', 'post'),
  },
  freightPriceCalc: request<EnterFreightReply>('/tolmere/v1/noticeticket/enter/freight-price-calc', 'post'),
  getMerchantDeliverList: request<DeliveryParty[]>('/tolmere/v1/noticeticket/enter/get-merchant-deliver-list', 'post'),
  updateMerchantDeliver: request('/tolmere/v1/noticeticket/enter/update-merchant-deliver', 'post'),
  getMerchantDeliver: request('/tolmere/v1/merchantapp/enter-exit-notice/get-merchant-deliver', 'get'),
  getOrderAuthorizers: request<Sparse<{ partyBAuthorizers: NoticePerson[] }>>('/h-zarvex/v2/common/notice-ticket/query-order-authorizer', 'get'),
}
