import type { HeldId, PresetSalesPerson, ProjectRecord, ReceivableProject } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface ProjectRoutes {
  '/project/list': { initBds?: PresetSalesPerson[] }
  '/project/detail': Twinned & ProjectRecord & { readOnly?: boolean }
  '/project/form': Twinned & ProjectRecord
  '/project/picker': Twinned
  '/project/auth-picker': { defaultValue?: ProjectRecord[] }
  '/project/debt-picker': { customerId: HeldId; defaultValue?: ReceivableProject[] }
}

declare module '@/services/routes' {
  interface Routes extends ProjectRoutes {}
}

export const projectRoutes: RouteTable<ProjectRoutes> = {
  '/project/list': { component: () => import('./ProjectList') },
  '/project/detail': {
    component: () => import('./ProjectDetail'),
    excavator: () => import('./ProjectDetailExcavator'),
  },
  '/project/form': {
    component: () => import('./ProjectForm'),
    excavator: () => import('./ProjectFormExcavator'),
  },
  '/project/picker': {
    component: () => import('./ProjectPicker'),
    excavator: () => import('./ProjectPickerExcavator'),
  },
  '/project/auth-picker': { component: () => import('./ProjectAuthPicker') },
  '/project/debt-picker': { component: () => import('./ProjectDebtPicker') },
}
