import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface OverflowRoutes {
  '/overflow/order/list': undefined
  '/overflow/order/detail': { id: HeldId }
}

declare module '@/services/routes' {
  interface Routes extends OverflowRoutes {}
}

export const overflowRoutes: RouteTable<OverflowRoutes> = {
  '/overflow/order/list': { title: '订单', component: () => import('./OrderOverflowList') },
  '/overflow/order/detail': { title: '订单详情', component: () => import('./OrderOverflowDetail') },
}
