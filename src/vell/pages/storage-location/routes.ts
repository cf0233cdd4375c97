import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const storageLocationRoutes: RouteGroup = {
  name: 'storage-location',
  children: [
    { name: 'picker', component: unbuilt, excavator: unbuilt },
    { name: 'create', component: unbuilt, excavator: unbuilt },
    { name: 'distribution-picker', component: unbuilt, excavator: unbuilt },
  ],
}
