import type { HeldId, SalesRole } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface VisitRoutes {
  '/visit/detail': { id: HeldId }
  '/visit/form': { role?: SalesRole; experimental?: boolean }
}

declare module '@/services/routes' {
  interface Routes extends VisitRoutes {}
}

export const visitRoutes: RouteTable<VisitRoutes> = {
  '/visit/detail': { component: () => import('./LeadVisitDetail') },
  '/visit/form': { component: () => import('./LeadVisitForm') },
}
