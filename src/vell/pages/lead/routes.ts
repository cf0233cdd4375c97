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
  '/lead': { title: '新增陪访', component: () => import('./LeadForm') },
  '/lead/success': { title: '提交成功', component: () => import('./LeadSubmitSuccess') },
  '/lead/list': { title: '跑动记录', component: () => import('./LeadVisitList') },
}
