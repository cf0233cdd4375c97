import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const regionRoutes: RouteGroup = {
  name: 'region',
  children: [
    { name: 'city-picker', component: unbuilt },
    { name: 'picker', component: unbuilt },
  ],
}
