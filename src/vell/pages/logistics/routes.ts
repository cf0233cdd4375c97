import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const logisticsRoutes: RouteGroup = {
  name: 'logistics',
  children: [{ name: 'form', component: unbuilt }],
}
