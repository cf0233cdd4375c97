import { request } from '@/services/request/endpoint'
import type { AddressRecord, CarriedLine, CarrierOrderDraft, FreightEstimate, Id, LogisticsCounts, Nothing, SentCarrierOrder, Sparse, TransportWorkOrder } from './types'

/** Carrier orders: freight, times, the store's and the driver's view. */
export const transport = {
  statistics: request<LogisticsCounts['transportWorkOrderStatistics'], Nothing>('/tolmere/v1/transport/transport-work-order/statistics', 'get'),
  expressOrderStoreViewLogisticsPageRender: request('/tolmere/v1/transport/express-order/store-view-logistics-page/render', 'get'),
  expressOrderSubmitPageRender: request<CarrierOrderDraft, { noticeTicketId: Id; noticeTicketType: string }>('/tolmere/v1/transport/express-order/submit-page/render', 'get', {
    showLoading: true,
  }),
  expressOrderSubmit: request<boolean, SentCarrierOrder>('/tolmere/v1/transport/express-order/submit', 'post', { showLoading: true }),
  expressOrderVehicleViewPageRender: request('/tolmere/v1/transport/express-order/vehicle-view-page/render', 'get'),
  detailForDriver: request<TransportWorkOrder, { transportWorkOrderId: Id }>('/tolmere/v1/transport/transport-work-order/detail-for-driver', 'get'),
  expressOrderLoadingTimeEstimate: request<Sparse<{ loadingTime: string | number }>, { unloadingTime: string; loadingAddress: AddressRecord; unloadingAddress: AddressRecord }>(
    '/tolmere/v1/transport/express-order/loadingTime/estimate',
    'post',
  ),
  expressOrderUnloadingTimeEstimate: request<Sparse<{ unloadingTime: string | number }>, { loadingTime: string; loadingAddress: AddressRecord; unloadingAddress: AddressRecord }>(
    '/tolmere/v1/transport/express-order/unloadingTime/estimate',
    'post',
  ),
  freightEstimate: request<FreightEstimate, { originAddress: AddressRecord; destinationAddress: AddressRecord; devices: CarriedLine[]; logisticsMerchantId: Id }>(
    '/tolmere/v1/transport/express-order/freight/estimate',
    'post',
  ),
  routeTrack: request('/h-zarvex/v1/tolmere/express-order/get-route-track-notice-ticket', 'get'),
  currentRouteTrack: request('/h-zarvex/v1/tolmere/express-order/current-estimate-route', 'post'),
  logisticsDetailByExpress: request('/tolmere/v1/transport/express-order/logistics-detail-by-express/get', 'get'),
}
