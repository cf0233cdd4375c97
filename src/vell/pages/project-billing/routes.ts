import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface ProjectBillingRoutes {
  '/project-billing/project-list': AnyParams & Twinned
  '/project-billing/project-detail': AnyParams & Twinned
  '/project-billing/billing-detail': AnyParams & Twinned
  '/project-billing/payment': AnyParams
  '/project-billing/prepay-amount-list': AnyParams
  '/project-billing/unlinked-amount-list': AnyParams
  '/project-billing/link-amount-success': AnyParams
  '/project-billing/link-amount': AnyParams
  '/project-billing/link-amount-detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends ProjectBillingRoutes {}
}

export const projectBillingRoutes: RouteTable<ProjectBillingRoutes> = {
  '/project-billing/project-list': { component: unbuilt, excavator: unbuilt },
  '/project-billing/project-detail': { component: unbuilt, excavator: unbuilt },
  '/project-billing/billing-detail': { component: unbuilt, excavator: unbuilt },
  '/project-billing/payment': { component: unbuilt },
  '/project-billing/prepay-amount-list': { component: unbuilt },
  '/project-billing/unlinked-amount-list': { component: unbuilt },
  '/project-billing/link-amount-success': { component: unbuilt },
  '/project-billing/link-amount': { component: unbuilt },
  '/project-billing/link-amount-detail': { component: unbuilt },
}
