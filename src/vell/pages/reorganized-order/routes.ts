import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const reorganizedOrderRoutes: RouteGroup = {
  name: 'reorganized-order',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'detail', component: unbuilt },
  ],
}
