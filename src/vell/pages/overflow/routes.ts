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
  '/overflow/order/list': { component: () => import('./OrderOverflowList') },
  '/overflow/order/detail': { component: () => import('./OrderOverflowDetail') },
}
