import type { RouteTable } from '@/services/routes'

export interface RankRoutes {
  '/rank/list': undefined
}

declare module '@/services/routes' {
  interface Routes extends RankRoutes {}
}

export const rankRoutes: RouteTable<RankRoutes> = {
  '/rank/list': { component: () => import('./RankList') },
}
