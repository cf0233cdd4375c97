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
  '/visit/detail': { component: () => import('./LeadVisitDetail') },
  '/visit/form': { component: () => import('./LeadVisitForm') },
}
