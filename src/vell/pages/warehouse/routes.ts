import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface WarehouseRoutes {
  '/warehouse/list': AnyParams
  '/warehouse/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends WarehouseRoutes {}
}

export const warehouseRoutes: RouteTable<WarehouseRoutes> = {
  '/warehouse/list': { component: unbuilt },
  '/warehouse/detail': { component: unbuilt },
}
