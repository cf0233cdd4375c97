import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface LogisticsRoutes {
  '/logistics/form': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends LogisticsRoutes {}
}

export const logisticsRoutes: RouteTable<LogisticsRoutes> = {
  '/logistics/form': { component: unbuilt },
}
