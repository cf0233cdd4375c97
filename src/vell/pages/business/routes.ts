import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface BusinessRoutes {
  '/business': AnyParams & Twinned
  '/business/detail': AnyParams & Twinned
  '/business/form': AnyParams & Twinned
  '/business/info': AnyParams & Twinned
  '/business/check/form': AnyParams & Twinned
  '/business/modify/price': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends BusinessRoutes {}
}

export const businessRoutes: RouteTable<BusinessRoutes> = {
  '/business': { component: unbuilt, excavator: unbuilt },
  '/business/detail': { component: unbuilt, excavator: unbuilt },
  '/business/form': { component: unbuilt, excavator: unbuilt },
  '/business/info': { component: unbuilt, excavator: unbuilt },
  '/business/check/form': { component: unbuilt, excavator: unbuilt },
  '/business/modify/price': { component: unbuilt },
}
