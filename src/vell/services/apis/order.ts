import { request } from '@/services/request/endpoint'
import type {
  CarrierOrder,
  InboundBatch,
  InboundDeviceExcavator,
  InboundTicket,
  LentDevice,
  LogisticsCounts,
  NoticeListItem,
  OrderListItem,
  OrderTabCounts,
  OutboundCheck,
  OutboundTicket,
  PageResult,
  ServiceTicket,
  TodoCounts,
  TodoTab,
  TransportWorkOrder,
} from './types'

/** Work lists and their counts, and the warehouse outbound. */
export const order = {
  tabCount: request<OrderTabCounts>('/tolmere/v1/merchantapp/order/order-tab-count', 'get'),
  tabCountByLogistics: request<LogisticsCounts>('/tolmere/v1/transport/order-statistics/get', 'get'),
  enterExitNotice: {
    list: request('/tolmere/v1/merchantapp/enter-exit-notice/page', 'get'),
    tabCount: request('/tolmere/v1/merchantapp/enter-exit-notice/tab-count', 'get'),
    getAllWaitEnterWarehouseDevices: request<InboundTicket>('/tolmere/v1/merchantapp/enter-exit-notice/get-all-wait-enter-warehouse-devices', 'get'),
    getEnterWarehouseSignDetail: request<(InboundBatch | null)[]>('/tolmere/v1/merchantapp/enter-exit-notice/get-enter-warehouse-sign-detail', 'get'),
    signDevices: request<boolean>('/tolmere/v1/merchantapp/enter-exit-notice/sign-devices', 'put'),
    deleteSignDevice: request('/tolmere/v1/merchantapp/enter-exit-notice/delete-sign-devices-check-record', 'put'),
    getEnterWarehouseDevices: request<(InboundDeviceExcavator | null)[]>('/tolmere/v1/merchantapp/enter-exit-notice/get-enter-warehouse-devices', 'get'),
    listV2: request<PageResult<NoticeListItem>>('/h-zarvex/v2/app/quarloworks/notice/ticket/page', 'get'),
    todoTabConfig: request<(TodoTab | null)[]>('/h-zarvex/v2/app/quarloworks/notice/ticket/todo-tab-config', 'get'),
    todoTabStatistics: request<TodoCounts>('/h-zarvex/v2/app/quarloworks/notice/ticket/todo-tab-statistics', 'get'),
  },
  fulfillment: {
    list: request<PageResult<ServiceTicket>>('/tolmere/v1/merchantapp/fulfillment-service-ticket/page', 'get'),
  },
  logistics: {
    list: request<PageResult<CarrierOrder>>('/tolmere/v1/transport/express-order/page-for-logistics', 'get'),
  },
  transport: {
    list: request<PageResult<TransportWorkOrder>>('/tolmere/v1/transport/transport-work-order/page', 'get'),
    tabCount: request('/tolmere/v1/transport/transport-work-order/statistics', 'get'),
  },
  stock: {
    list: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device', 'get'),
    scan: request('/tolmere/v1/web/common/qrcode/scan-qrcode', 'post'),
    finish: request('/tolmere/v1/merchantapp/wms/ticket/end-exit-ticket', 'put'),
    chooseLendDevice: request('/tolmere/v1/merchantapp/wms/check/finish-check-exit-warehouse-device-not-check', 'put'),
    check: request<OutboundCheck>('/tolmere/v1/merchantapp/enter-exit-notice/check-device-belong-exit-warehouse-ticket', 'put'),
    delete: request('/tolmere/v1/merchantapp/enter-exit-notice/delete-exit-warehouse-device-and-check-record', 'put'),
    newList: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id', 'get'),
    newListV2: request('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id-new', 'get'),
    newListV3: request<OutboundTicket>('/tolmere/v1/merchantapp/wms/ticket/get-ticket-require-device-by-id-v3', 'get'),
    lendDevicePage: request<PageResult<LentDevice>>('/tolmere/v1/merchantapp/wms/ticket/get-lend-device-page', 'get'),
    queryOutWarehouseDevice: request('/h-tolmere/v1/noticeticket/enter/query-out-warehouse-device', 'get'),
    queryReplaceableDevice: request('/h-tolmere/v1/noticeticket/enter/query-replaceable-devices', 'post'),
    changeDevice: request('/h-tolmere/v1/noticeticket/enter/out-warehouse-device/change-device', 'post'),
    deviceOutboundTicket: request('/h-tolmere/v1/merchantapp/wms/ticket/device-outbound-ticket', 'put'),
    completeOutWarehouse: request<boolean>('/h-zarvex/v2/app/quarloworks/notice/ticket/complete-out-warehouse', 'post'),
  },
  signOrder: {
    list: request<PageResult<OrderListItem>>('/tolmere/v1/merchantapp/order/page', 'get'),
  },
}
