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
  '/warehouse/list': { title: '仓库', component: () => import('./WarehouseList') },
  '/warehouse/detail': { title: '仓库详情', component: () => import('./WarehouseDetail') },
}
