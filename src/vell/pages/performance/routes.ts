import { unbuilt } from '@/components/unbuilt'
import type { HeldId } from '@/services/apis/types'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface PerformanceRoutes {
  '/performance/enter/use-card': Twinned & {
    /** The whole order; excavator accounts give its id. */
    order?: { id?: HeldId }
    id?: HeldId
    sourceRoute?: string
  }
  /** What the first step has gathered. */
  '/performance/enter': Twinned & AnyParams
  '/performance/exit/use-card': Twinned & {
    id: HeldId
    isChangeDevice?: boolean
    sourceRoute?: string
  }
  /** What the first step has gathered. */
  '/performance/exit': Twinned & AnyParams
}

declare module '@/services/routes' {
  interface Routes extends PerformanceRoutes {}
}

export const performanceRoutes: RouteTable<PerformanceRoutes> = {
  '/performance/enter/use-card': { component: unbuilt, excavator: unbuilt },
  '/performance/enter': { component: unbuilt, excavator: unbuilt },
  '/performance/exit/use-card': { component: unbuilt, excavator: unbuilt },
  '/performance/exit': { component: unbuilt, excavator: unbuilt },
}
