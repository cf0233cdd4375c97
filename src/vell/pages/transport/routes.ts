import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface TransportRoutes {
  '/transport/form': AnyParams
  '/transport/delivery-detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends TransportRoutes {}
}

export const transportRoutes: RouteTable<TransportRoutes> = {
  '/transport/form': { component: unbuilt },
  '/transport/delivery-detail': { component: unbuilt },
}
