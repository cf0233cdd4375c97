import type { RouteTable } from '@/services/routes'

export interface DashboardRoutes {
  '/dashboard': undefined
}

declare module '@/services/routes' {
  interface Routes extends DashboardRoutes {}
}

export const dashboardRoutes: RouteTable<DashboardRoutes> = {
  '/dashboard': { component: () => import('./Dashboard') },
}
