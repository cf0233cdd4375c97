import { request } from '@/services/request/endpoint'
import type {
  CarrierOrder,
  Id,
  InboundBatch,
  InboundDeviceExcavator,
  InboundGroup,
  InboundTicket,
  LentDevice,
  LogisticsCounts,
  Nothing,
  NoticeListItem,
  OrderListItem,
  OrderTabCounts,
  OutboundCheck,
  OutboundTicket,
  Paged,
  PageResult,
  ServiceTicket,
  TodoCounts,
  TodoTab,
  TradeCodes,
  TransportWorkOrder,
} from './types'

/** Work lists and their counts, and the warehouse outbound. */
export const order = {
  tabCount: request<OrderTabCounts, Nothing>('/tolmere/v1/merchantapp/order/order-tab-count', 'get'),
  tabCountByLogistics: request<LogisticsCounts, Nothing>('/tolmere/v1/transport/order-statistics/get', 'get'),
  enterExitNotice: {
    list: request('/tolmere/v1/merchantapp/enter-exit-notice/page', 'get'),
    tabCount: request('/tolmere/v1/merchantapp/enter-exit-notice/tab-count', 'get'),
    getAllWaitEnterWarehouseDevices: request<InboundTicket, { ticketId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-all-wait-enter-warehouse-devices', 'get'),
    getEnterWarehouseSignDetail: request<(InboundBatch | null)[], { ticketId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-enter-warehouse-sign-detail', 'get'),
    signDevices: request<boolean, { noticeTicketId: Id; warehouseTicketId: Id; wareHouseTicketDevices: InboundGroup[] }>(
      '/tolmere/v1/merchantapp/enter-exit-notice/sign-devices',
      'put',
    ),
    deleteSignDevice: request<boolean, { ticketId: Id; deviceInstanceId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/delete-sign-devices-check-record', 'put'),
    getEnterWarehouseDevices: request<(InboundDeviceExcavator | null)[], { noticeTicketId: Id }>('/tolmere/v1/merchantapp/enter-exit-notice/get-enter-warehouse-devices', 'get'),
    listV2: request<PageResult<NoticeListItem>, Paged<TradeCodes & { noticeType: string; todoTab: string; keyword: string }>>(
      '/h-zarvex/v2/app/quarloworks/notice/ticket/page',
      'get',
    ),
    todoTabConfig: request<(TodoTab | null)[], Nothing>('/h-zarvex/v2/app/quarloworks/notice/ticket/todo-tab-config', 'get'),
    todoTabStatistics: request<TodoCounts, TradeCodes & { noticeType: string; keyword: string }>('/h-zarvex/v2/app/quarloworks/notice/ticket/todo-tab-statistics', 'get'),
  },
  fulfillment: {
    list: request<PageResult<ServiceTicket>, Paged<{ status: string }>>('/tolmere/v1/merchantapp/fulfillment-service-ticket/page', 'get'),
  },
  logistics: {
    list: request<PageResult<CarrierOrder>, Paged<{ expressOrderStatus: string; queryType: number }>>('/tolmere/v1/transport/express-order/page-for-logistics', 'get'),
  },
  transport: {
    list: request<PageResult<TransportWorkOrder>, Paged<{ transportWorkOrderStatus: string; queryType: number }>>('/tolmere/v1/transport/transport-work-order/page', 'get'),
    tabCount: request('/tolmere/v1/transport/transport-work-order/statistics', 'get'),
  },
  stock: {
    list: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device', 'get'),
    scan: request('/tolmere/v1/web/common/qrcode/scan-qrcode', 'post'),
    finish: request('/tolmere/v1/merchantapp/wms/ticket/end-exit-ticket', 'put'),
    chooseLendDevice: request<boolean, { ticketId: Id; deviceCheckRecordObjList: LentDevice[] }>(
      '/tolmere/v1/merchantapp/wms/check/finish-check-exit-warehouse-device-not-check',
      'put',
    ),
    check: request<OutboundCheck, { noticeId: Id; deviceInstanceId: Id; sourceTypeName: string }>(
      '/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-exit-warehouse-ticket',
      'put',
    ),
    delete: request('/tolmere/v1/merchantapp/enter-exit-notice/delete-exit-warehouse-device-and-check-record', 'put'),
    newList: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id', 'get'),
    newListV2: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id-new', 'get'),
    newListV3: request<OutboundTicket, { noticeTicketId: Id }>('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id-v3', 'get'),
    lendDevicePage: request<PageResult<LentDevice>, Paged<{ firstSpuId: Id; skuId: Id; locationId: Id; locationType: Id }>>(
      '/tolmere/v1/merchantapp/wms/ticket/get-lend-device-page',
      'get',
    ),
    queryOutWarehouseDevice: request('/h-tolmere/v1/noticeticket/enter/query-out-warehouse-device', 'get'),
    queryReplaceableDevice: request('/h-tolmere/v1/noticeticket/enter/query-replaceable-devices', 'post', { writes: false }),
    changeDevice: request('/h-tolmere/v1/noticeticket/enter/out-warehouse-device/change-device', 'post'),
    deviceOutboundTicket: request('/h-tolmere/v1/merchantapp/wms/ticket/device-outbound-ticket', 'put'),
    completeOutWarehouse: request<boolean, { noticeTicketId: Id; deviceInfos: object[] }>('/h-zarvex/v2/app/quarloworks/notice/ticket/complete-out-warehouse', 'post'),
  },
  signOrder: {
    list: request<PageResult<OrderListItem>, Paged<{ custId: Id; status: string; unionSearch: string }>>('/tolmere/v1/merchantapp/order/page', 'get'),
  },
}
