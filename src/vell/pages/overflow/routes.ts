import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface OverflowRoutes {
  '/overflow/order/list': AnyParams
  '/overflow/order/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends OverflowRoutes {}
}

export const overflowRoutes: RouteTable<OverflowRoutes> = {
  '/overflow/order/list': { component: unbuilt },
  '/overflow/order/detail': { component: unbuilt },
}
