import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface ReorganizedOrderRoutes {
  '/reorganized-order/list': AnyParams
  '/reorganized-order/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends ReorganizedOrderRoutes {}
}

export const reorganizedOrderRoutes: RouteTable<ReorganizedOrderRoutes> = {
  '/reorganized-order/list': { component: unbuilt },
  '/reorganized-order/detail': { component: unbuilt },
}
