import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const leadRoutes: RouteGroup = {
  name: 'lead',
  children: [
    { name: '', component: unbuilt },
    { name: 'success', component: unbuilt },
    { name: 'list', component: unbuilt },
  ],
}
