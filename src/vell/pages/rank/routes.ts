import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const rankRoutes: RouteGroup = {
  name: 'rank',
  children: [{ name: 'list', component: unbuilt }],
}
