import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const enterpriseRoutes: RouteGroup = {
  name: 'enterprise',
  children: [
    { name: 'form', component: unbuilt },
    { name: 'picker', component: unbuilt },
    { name: 'detail', component: unbuilt },
    { name: 'subject/form', component: unbuilt },
    { name: 'subject/list', component: unbuilt },
    { name: 'subject/detail', component: unbuilt },
  ],
}
