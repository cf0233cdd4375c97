import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface ExitListRoutes {
  '/exit/list': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends ExitListRoutes {}
}

export const exitListRoutes: RouteTable<ExitListRoutes> = {
  '/exit/list': { component: unbuilt },
}
