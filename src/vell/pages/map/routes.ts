import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const mapRoutes: RouteGroup = {
  name: 'map',
  children: [{ name: 'picker', component: unbuilt }],
}
