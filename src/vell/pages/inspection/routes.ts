import { unbuilt } from '@/components/unbuilt'
import { fromParams } from '@/components/screenOptions'
import type { RouteGroup } from '@/services/routes'

export const inspectionRoutes: RouteGroup = {
  name: 'inspection',
  children: [
    { name: 'detail/enter', component: unbuilt, excavator: unbuilt },
    { name: 'detail/exit', component: unbuilt, excavator: unbuilt },
    { name: 'fee-form', component: unbuilt, options: fromParams },
  ],
}
