import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const businessDeveloperRoutes: RouteGroup = {
  name: 'business-developer',
  children: [{ name: 'picker', component: unbuilt }],
}
