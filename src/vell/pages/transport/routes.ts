import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const transportRoutes: RouteGroup = {
  name: 'transport',
  children: [
    { name: 'form', component: unbuilt },
    { name: 'delivery-detail', component: unbuilt },
  ],
}
