import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface PerformanceRoutes {
  '/performance/enter/use-card': AnyParams & Twinned
  '/performance/enter': AnyParams & Twinned
  '/performance/exit/use-card': AnyParams & Twinned
  '/performance/exit': AnyParams & Twinned
}

declare module '@/services/routes' {
  interface Routes extends PerformanceRoutes {}
}

export const performanceRoutes: RouteTable<PerformanceRoutes> = {
  '/performance/enter/use-card': { component: unbuilt, excavator: unbuilt },
  '/performance/enter': { component: unbuilt, excavator: unbuilt },
  '/performance/exit/use-card': { component: unbuilt, excavator: unbuilt },
  '/performance/exit': { component: unbuilt, excavator: unbuilt },
}
