import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const distributionRoutes: RouteGroup = {
  name: 'distribution',
  children: [
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'exit-form', component: unbuilt, excavator: unbuilt },
    { name: 'landing', component: unbuilt },
    { name: 'inventory-picker', component: unbuilt },
  ],
}
