import type { HeldId, Id, NoticeDeviceInstance, NoticeKey } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface OrderRoutes {
  '/order/enter-exit-list': Twinned & { noticeType?: string; orderIds?: Id[] }
  '/order/stock-list': Twinned & NoticeKey
  '/order/enter-warehouse-list': Twinned & { noticeId: HeldId; warehouseTicketId?: HeldId }
  '/order/enter-warehouse-sign-detail': { ticketId: HeldId }
  '/order/lend-list': {
    ticketId: HeldId
    firstSpuId: HeldId
    skuId: HeldId
    locationId: HeldId
    locationType: HeldId
    spuRequireCount: number
    /** The machines that are chosen already. */
    deviceList?: NoticeDeviceInstance[]
  }
  '/order/stock-success': NoticeKey
}

declare module '@/services/routes' {
  interface Routes extends OrderRoutes {}
}

export const orderRoutes: RouteTable<OrderRoutes> = {
  '/order/enter-exit-list': {
    component: () => import('./list/EnterNoticeScreen'),
    excavator: () => import('./list/EnterExitNoticeList'),
  },
  '/order/stock-list': {
    title: '出库设备',
    component: () => import('./outbound/StockList'),
    excavator: () => import('./excavator/StockListExcavator'),
  },
  '/order/enter-warehouse-list': {
    title: '确认设备到仓',
    component: () => import('./inbound/EnterWarehouseList'),
    excavator: () => import('./excavator/EnterWarehouseListExcavator'),
  },
  '/order/enter-warehouse-sign-detail': {
    title: '入库详情',
    component: () => import('./inbound/SignDetail'),
  },
  '/order/lend-list': { title: '选择借入设备', component: () => import('./outbound/LendDeviceList') },
  '/order/stock-success': { title: '设备出库成功', component: () => import('./outbound/StockSuccess') },
}
