import { unbuilt } from '@/components/unbuilt'
import { fromParams } from '@/components/screenOptions'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface InspectionRoutes {
  '/inspection/detail/enter': AnyParams & Twinned
  '/inspection/detail/exit': AnyParams & Twinned
  '/inspection/fee-form': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends InspectionRoutes {}
}

export const inspectionRoutes: RouteTable<InspectionRoutes> = {
  '/inspection/detail/enter': { component: unbuilt, excavator: unbuilt },
  '/inspection/detail/exit': { component: unbuilt, excavator: unbuilt },
  '/inspection/fee-form': { component: unbuilt, options: fromParams },
}
