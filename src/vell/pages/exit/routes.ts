import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const exitRoutes: RouteGroup = {
  name: 'exit',
  children: [
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'change-device', component: unbuilt },
    { name: 'excavator-list', component: unbuilt },
  ],
}
