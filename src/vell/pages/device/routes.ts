import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const deviceRoutes: RouteGroup = {
  name: 'device',
  children: [
    { name: 'info-entry', component: unbuilt },
    { name: 'binding-result', component: unbuilt },
    { name: 'num-list', component: unbuilt },
    { name: 'view-location', component: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'instance-detail', component: unbuilt, excavator: unbuilt },
    { name: 'picker', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'form-detail', component: unbuilt, excavator: unbuilt },
    { name: 'filter-search', component: unbuilt },
    { name: 'localtion-search', component: unbuilt },
    { name: 'brand-search', component: unbuilt },
  ],
}
