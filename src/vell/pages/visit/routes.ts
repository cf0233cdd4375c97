import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface VisitRoutes {
  '/visit/detail': AnyParams
  '/visit/form': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends VisitRoutes {}
}

export const visitRoutes: RouteTable<VisitRoutes> = {
  '/visit/detail': { component: unbuilt },
  '/visit/form': { component: unbuilt },
}
