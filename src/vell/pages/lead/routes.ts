import type { HeldId, PresetSalesPerson, ProjectRecord, SalesRole } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface LeadRoutes {
  '/lead': { role?: SalesRole; experimental?: boolean }
  '/lead/success': { customerId?: HeldId; projectId?: HeldId }
  '/lead/list': {
    role?: SalesRole
    initialRouteName?: 'VISIT' | 'AC_VISIT'
    initBds?: PresetSalesPerson[]
    initProject?: ProjectRecord
    defaultSearch?: string | null
  }
}

declare module '@/services/routes' {
  interface Routes extends LeadRoutes {}
}

export const leadRoutes: RouteTable<LeadRoutes> = {
  '/lead': { component: () => import('./LeadForm') },
  '/lead/success': { component: () => import('./LeadSubmitSuccess') },
  '/lead/list': { component: () => import('./LeadVisitList') },
}
