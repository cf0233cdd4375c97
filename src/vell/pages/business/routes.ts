import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const businessRoutes: RouteGroup = {
  name: 'business',
  children: [
    { name: '', component: unbuilt, excavator: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'info', component: unbuilt, excavator: unbuilt },
    { name: 'check/form', component: unbuilt, excavator: unbuilt },
    { name: 'modify/price', component: unbuilt },
  ],
}
