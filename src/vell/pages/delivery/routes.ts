import { unbuilt } from '@/components/unbuilt'
import { dialog } from '@/components/screenOptions'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface DeliveryRoutes {
  '/delivery/detail': AnyParams
  '/delivery/photo-example': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DeliveryRoutes {}
}

export const deliveryRoutes: RouteTable<DeliveryRoutes> = {
  '/delivery/detail': { component: unbuilt },
  '/delivery/photo-example': { component: unbuilt, options: dialog },
}
