import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface DistributionRoutes {
  '/distribution/form': AnyParams & Twinned
  '/distribution/exit-form': AnyParams & Twinned
  '/distribution/landing': AnyParams
  '/distribution/inventory-picker': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DistributionRoutes {}
}

export const distributionRoutes: RouteTable<DistributionRoutes> = {
  '/distribution/form': { component: unbuilt, excavator: unbuilt },
  '/distribution/exit-form': { component: unbuilt, excavator: unbuilt },
  '/distribution/landing': { component: unbuilt },
  '/distribution/inventory-picker': { component: unbuilt },
}
