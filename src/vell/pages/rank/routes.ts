import type { RouteTable } from '@/services/routes'

export interface RankRoutes {
  '/rank/list': undefined
}

declare module '@/services/routes' {
  interface Routes extends RankRoutes {}
}

export const rankRoutes: RouteTable<RankRoutes> = {
  '/rank/list': { title: '排行榜', component: () => import('./RankList') },
}
