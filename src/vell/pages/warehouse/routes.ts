import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const warehouseRoutes: RouteGroup = {
  name: 'warehouse',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'detail', component: unbuilt },
  ],
}
