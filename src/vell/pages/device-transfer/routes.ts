import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const deviceTransferRoutes: RouteGroup = {
  name: 'device-transfer',
  children: [
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'list', component: unbuilt, excavator: unbuilt },
    { name: 'property-picker', component: unbuilt, excavator: unbuilt },
  ],
}
