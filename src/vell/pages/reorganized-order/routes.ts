import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface ReorganizedOrderRoutes {
  '/reorganized-order/list': undefined
  '/reorganized-order/detail': { reorganizeTicketId: HeldId }
}

declare module '@/services/routes' {
  interface Routes extends ReorganizedOrderRoutes {}
}

export const reorganizedOrderRoutes: RouteTable<ReorganizedOrderRoutes> = {
  '/reorganized-order/list': { title: '整备工单', component: () => import('./ReorganizedOrderList') },
  '/reorganized-order/detail': { title: '整备详情', component: () => import('./Detail') },
}
