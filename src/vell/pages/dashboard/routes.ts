import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface DashboardRoutes {
  '/dashboard': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DashboardRoutes {}
}

export const dashboardRoutes: RouteTable<DashboardRoutes> = {
  '/dashboard': { component: unbuilt },
}
