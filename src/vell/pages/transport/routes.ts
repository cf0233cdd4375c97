import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface TransportRoutes {
  '/transport/form': { noticeTicketId: HeldId; noticeTicketType?: string | null }
  '/transport/delivery-detail': { transportWorkOrderId: HeldId }
}

declare module '@/services/routes' {
  interface Routes extends TransportRoutes {}
}

export const transportRoutes: RouteTable<TransportRoutes> = {
  '/transport/form': { title: '提交物流承运单', component: () => import('./TransportForm') },
  '/transport/delivery-detail': { title: '运输信息', component: () => import('./TransportDeliveryDetail') },
}
