import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const orderRoutes: RouteGroup = {
  name: 'order',
  children: [
    { name: 'enter-exit-list', component: unbuilt, excavator: unbuilt },
    { name: 'stock-list', component: unbuilt, excavator: unbuilt },
    { name: 'sign-order-detail', component: unbuilt, excavator: unbuilt },
    { name: 'enter-warehouse-list', component: unbuilt, excavator: unbuilt },
    { name: 'enter-warehouse-sign-detail', component: unbuilt },
    { name: 'list', component: unbuilt, excavator: unbuilt },
    { name: 'lend-list', component: unbuilt },
    { name: 'stock-success', component: unbuilt },
  ],
}
