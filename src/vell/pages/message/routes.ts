import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const messageRoutes: RouteGroup = {
  name: 'message',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'newlist', component: unbuilt },
    { name: 'detail', component: unbuilt },
  ],
}
