import { unbuilt } from '@/components/unbuilt'
import { dialog } from '@/components/screenOptions'
import type { RouteGroup } from '@/services/routes'

export const deliveryRoutes: RouteGroup = {
  name: 'delivery',
  children: [
    { name: 'detail', component: unbuilt },
    { name: 'photo-example', component: unbuilt, options: dialog },
  ],
}
