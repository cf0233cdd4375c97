import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface RankRoutes {
  '/rank/list': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends RankRoutes {}
}

export const rankRoutes: RouteTable<RankRoutes> = {
  '/rank/list': { component: unbuilt },
}
