import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface OrderRoutes {
  '/order/enter-exit-list': AnyParams & Twinned
  '/order/stock-list': AnyParams & Twinned
  '/order/sign-order-detail': AnyParams & Twinned
  '/order/enter-warehouse-list': AnyParams & Twinned
  '/order/enter-warehouse-sign-detail': AnyParams
  '/order/list': AnyParams & Twinned
  '/order/lend-list': AnyParams
  '/order/stock-success': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends OrderRoutes {}
}

export const orderRoutes: RouteTable<OrderRoutes> = {
  '/order/enter-exit-list': { component: unbuilt, excavator: unbuilt },
  '/order/stock-list': { component: unbuilt, excavator: unbuilt },
  '/order/sign-order-detail': { component: unbuilt, excavator: unbuilt },
  '/order/enter-warehouse-list': { component: unbuilt, excavator: unbuilt },
  '/order/enter-warehouse-sign-detail': { component: unbuilt },
  '/order/list': { component: unbuilt, excavator: unbuilt },
  '/order/lend-list': { component: unbuilt },
  '/order/stock-success': { component: unbuilt },
}
