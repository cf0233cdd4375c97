import type { RouteTable } from '@/services/routes'

export interface DashboardRoutes {
  '/dashboard': undefined
}

declare module '@/services/routes' {
  interface Routes extends DashboardRoutes {}
}

export const dashboardRoutes: RouteTable<DashboardRoutes> = {
  '/dashboard': { title: '数据看板', component: () => import('./Dashboard') },
}
