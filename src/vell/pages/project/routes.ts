import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const projectRoutes: RouteGroup = {
  name: 'project',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    {
      name: 'picker',
      component: () => import('./ProjectPicker'),
      excavator: () => import('./ProjectPickerExcavator'),
    },
    { name: 'auth-picker', component: () => import('./ProjectAuthPicker') },
    { name: 'debt-picker', component: () => import('./ProjectDebtPicker') },
  ],
}
