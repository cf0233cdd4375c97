import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const overflowRoutes: RouteGroup = {
  name: 'overflow',
  children: [
    { name: 'order/list', component: unbuilt },
    { name: 'order/detail', component: unbuilt },
  ],
}
