import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const customerRoutes: RouteGroup = {
  name: 'customer',
  children: [
    { name: '', component: unbuilt, excavator: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'info', component: unbuilt, excavator: unbuilt },
    {
      name: 'picker',
      component: () => import('./CustomerPicker'),
      excavator: () => import('./CustomerPickerExcavator'),
    },
    { name: 'history', component: unbuilt },
    { name: 'identity/form', component: unbuilt },
    { name: 'identity/detail', component: unbuilt },
  ],
}
