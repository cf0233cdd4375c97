import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const visitRoutes: RouteGroup = {
  name: 'visit',
  children: [
    { name: 'detail', component: unbuilt },
    { name: 'form', component: unbuilt },
  ],
}
