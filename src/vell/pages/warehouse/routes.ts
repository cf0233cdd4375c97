import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface WarehouseRoutes {
  '/warehouse/list': undefined
  '/warehouse/detail': { warehouseId: HeldId }
}

declare module '@/services/routes' {
  interface Routes extends WarehouseRoutes {}
}

export const warehouseRoutes: RouteTable<WarehouseRoutes> = {
  '/warehouse/list': { component: () => import('./WarehouseList') },
  '/warehouse/detail': { component: () => import('./WarehouseDetail') },
}
