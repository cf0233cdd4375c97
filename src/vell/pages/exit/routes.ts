import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface ExitRoutes {
  '/exit/detail': AnyParams & Twinned
  '/exit/change-device': AnyParams
  '/exit/excavator-list': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends ExitRoutes {}
}

export const exitRoutes: RouteTable<ExitRoutes> = {
  '/exit/detail': { component: unbuilt, excavator: unbuilt },
  '/exit/change-device': { component: unbuilt },
  '/exit/excavator-list': { component: unbuilt },
}
