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
  '/project/list': { title: '工程', component: () => import('./ProjectList') },
  '/project/detail': { title: '工程信息', component: () => import('./ProjectDetail'), excavator: true },
  '/project/form': { title: '新增工程', component: () => import('./ProjectForm'), excavator: true },
  '/project/picker': { title: '选择工程', component: () => import('./ProjectPicker'), excavator: true },
  '/project/auth-picker': { title: '选择工程', component: () => import('./ProjectAuthPicker') },
  '/project/debt-picker': { title: '选择工程', component: () => import('./ProjectDebtPicker') },
}
