import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const exitListRoutes: RouteGroup = {
  name: 'exit',
  children: [{ name: 'list', component: unbuilt }],
}
