import { request } from '@/services/request/endpoint'
import type {
  DeliveryParty,
  EnterApplyDevice,
  EnterFreightReply,
  Id,
  NoticeDeviceRequirement,
  NoticePerson,
  NoticeTicket,
  NoticeTrainee,
  Owner,
  SignedConfirmation,
  SiteAddress,
  Sparse,
  Trade,
} from './types'

/** Entry and exit notices: details, the customer's confirmation, trained staff. */
export const enter = {
  notice: {
    detail: request<NoticeTicket, { noticeId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-notice-detail', 'get', { showLoading: true }),
    exitDetail: request<NoticeTicket, { noticeId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-exit-notice-detail', 'get', { showLoading: true }),
    conformDeviceEnter: request<unknown, { noticeId: Id; transportWorkOrderId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/send-customer-confirmation', 'get', {
      showLoading: true,
      writes: true,
    }),
    conformDeviceExit: request<unknown, { noticeId: Id; transportWorkOrderId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/send-customer-exit-confirmation', 'get', {
      showLoading: true,
      writes: true,
    }),
    driverSendConfirm: request<boolean, { transportWorkOrderId: Id }>('/tolmere/v1/transport/transport-work-order/driver-send-confirm', 'get', { writes: true }),
    addTraner: request<Id, NoticeTrainee & { noticeOrderId: Id; deliveryOrderId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/add-training-staff', 'post', {
      showLoading: true,
    }),
    editTraner: request<unknown, NoticeTrainee & { noticeOrderId: Id; deliveryOrderId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/edit-training-staff', 'post', {
      showLoading: true,
    }),
    deleteTraner: request<unknown, { id: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/remove-training-staff', 'post', { showLoading: true }),
    getNoticeDeviceRequirements: request<(NoticeDeviceRequirement | null)[], { noticeTicketId: Id }>('/h-zarvex/v2/common/notice-ticket/get-notice-device-requirements', 'get'),
    updateLeaseTime: request<unknown, { noticeTicketId: Id; deliveryTicketId: Id; fulfillmentType: string; leaseTime: string }>(
      '/h-zarvex/v2/app/quarloworks/notice-ticket/confirm/update-lease-time',
      'post',
    ),
    signConfirmOrder: request<unknown, SignedConfirmation>('/h-zarvex/v2/app/quarloworks/notice-ticket/confirm/sign-confirm-order', 'post'),
  },
  freightPriceCalc: request<
    EnterFreightReply,
    Owner & { customerOrderId: Id; deliveryAddress: SiteAddress; deviceList: EnterApplyDevice[]; preEntryTime: string; outboundInfos: unknown; nonRealCalc: boolean }
  >('/tolmere/v1/noticeticket/enter/freight-price-calc', 'post'),
  getMerchantDeliverList: request<DeliveryParty[], Trade>('/tolmere/v1/noticeticket/enter/get-merchant-deliver-list', 'post', { writes: false }),
  updateMerchantDeliver: request<unknown, DeliveryParty & { noticeTicketId: Id }>('/tolmere/v1/noticeticket/enter/update-merchant-deliver', 'post'),
  getMerchantDeliver: request('/tolmere/v1/merchantapp/enter-exit-notice/get-merchant-deliver', 'get'),
  getOrderAuthorizers: request<Sparse<{ partyBAuthorizers: NoticePerson[] }>, { noticeTicketId: Id }>('/h-zarvex/v2/common/notice-ticket/query-order-authorizer', 'get'),
}
