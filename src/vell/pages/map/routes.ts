import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface MapRoutes {
  '/map/picker': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends MapRoutes {}
}

export const mapRoutes: RouteTable<MapRoutes> = {
  '/map/picker': { component: unbuilt },
}
