import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const dashboardRoutes: RouteGroup = {
  name: 'dashboard',
  children: [{ name: '', component: unbuilt }],
}
