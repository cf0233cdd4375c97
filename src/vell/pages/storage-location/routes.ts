import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface StorageLocationRoutes {
  '/storage-location/picker': AnyParams & Twinned
  '/storage-location/create': AnyParams & Twinned
  '/storage-location/distribution-picker': AnyParams & Twinned
}

declare module '@/services/routes' {
  interface Routes extends StorageLocationRoutes {}
}

export const storageLocationRoutes: RouteTable<StorageLocationRoutes> = {
  '/storage-location/picker': { component: unbuilt, excavator: unbuilt },
  '/storage-location/create': { component: unbuilt, excavator: unbuilt },
  '/storage-location/distribution-picker': { component: unbuilt, excavator: unbuilt },
}
