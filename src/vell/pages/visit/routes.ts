import type { HeldId, SalesRole, VisitRecord } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface VisitRoutes {
  '/visit/detail': { id: HeldId; visitType?: VisitRecord['visitType'] }
  '/visit/form': { role?: SalesRole; experimental?: boolean }
}

declare module '@/services/routes' {
  interface Routes extends VisitRoutes {}
}

export const visitRoutes: RouteTable<VisitRoutes> = {
  '/visit/detail': { title: '跑动详情', component: () => import('./LeadVisitDetail') },
  '/visit/form': { title: '新增跑动', component: () => import('./LeadVisitForm') },
}
