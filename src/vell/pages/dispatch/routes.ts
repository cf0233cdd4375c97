import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const dispatchRoutes: RouteGroup = {
  name: 'dispatch',
  children: [{ name: 'detail', component: unbuilt }],
}
