import { unbuilt } from '@/components/unbuilt'
import type { Id, ProjectRecord, ReceivableProject } from '@/services/apis/types'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface ProjectRoutes {
  '/project/list': AnyParams
  '/project/detail': AnyParams & Twinned
  '/project/form': AnyParams & Twinned
  '/project/picker': Twinned
  '/project/auth-picker': { defaultValue?: ProjectRecord[] }
  '/project/debt-picker': { customerId: Id; defaultValue?: ReceivableProject[] }
}

declare module '@/services/routes' {
  interface Routes extends ProjectRoutes {}
}

export const projectRoutes: RouteTable<ProjectRoutes> = {
  '/project/list': { component: unbuilt },
  '/project/detail': { component: unbuilt, excavator: unbuilt },
  '/project/form': { component: unbuilt, excavator: unbuilt },
  '/project/picker': {
    component: () => import('./ProjectPicker'),
    excavator: () => import('./ProjectPickerExcavator'),
  },
  '/project/auth-picker': { component: () => import('./ProjectAuthPicker') },
  '/project/debt-picker': { component: () => import('./ProjectDebtPicker') },
}
