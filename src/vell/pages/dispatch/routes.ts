import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface DispatchRoutes {
  '/dispatch/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DispatchRoutes {}
}

export const dispatchRoutes: RouteTable<DispatchRoutes> = {
  '/dispatch/detail': { component: unbuilt },
}
