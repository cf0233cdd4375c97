import { request } from '@/services/request/endpoint'
import type { Dispatched, EntryDistribution, ExitDestination, ExitDistribution, Id, LoadContact, ModelStock, Sparse } from './types'

type Stock = Sparse<{ deviceSkuInventoryVos: ModelStock[] }>

/** Which stock supplies a site, and where machines go that leave it. */
export const distribution = {
  info: request('/tolmere/v1/noticeticket/enter/query-enter-dispatch-info', 'get'),
  availableDevices: request('/tolmere/v1/noticeticket/enter/query-available-devices', 'post', { writes: false }),
  submit: request('/tolmere/v1/noticeticket/enter/submit-enter-dispatch', 'post', { showLoading: true }),
  getContacts: request<LoadContact[], { merchantId: Id }>('/tolmere/v1/merchant/info/query-loading-contacts', 'post', { writes: false }),
  exitInfo: request('/tolmere/v1/noticeticket/exit/pre-exit-dispatch', 'get'),
  submitExit: request('/tolmere/v1/noticeticket/exit/exit-dispatch', 'post', { showLoading: true }),
  getMaintainers: request('/tolmere/v1/merchant/info/query-excavator-equipment-maintainer', 'get'),
  acn: {
    info: request<EntryDistribution, { id: Id }>('/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/enter/get-manual-dispatch-detail', 'post', { writes: false }),
    getDeviceInventory: request<Stock, { customerSellItemId: Id; locationId: Id; locationType: Id; noticeTicketId: Id }>(
      '/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/enter/get-device-inventory',
      'post',
      { writes: false },
    ),
    submit: request<boolean, Dispatched>('/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/enter/submit-manual-dispatch', 'post', { showLoading: true }),
    exitInfo: request<ExitDistribution, { id: Id }>('/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/exit/get-manual-dispatch-detail', 'post', { writes: false }),
    getLocationDevice: request<ExitDestination, { noticeTicketId: Id; locationId: Id; locationType: Id }>(
      '/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/exit/get-location-devices',
      'post',
      { writes: false },
    ),
    submitExit: request<boolean, Dispatched>('/h-zarvex/v2/app/quarloworks/notice/ticket/dispatch/exit/submit-manual-dispatch', 'post'),
  },
}
