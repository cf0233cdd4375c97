import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const projectRoutes: RouteGroup = {
  name: 'project',
  children: [
    { name: 'list', component: unbuilt },
    { name: 'detail', component: unbuilt, excavator: unbuilt },
    { name: 'form', component: unbuilt, excavator: unbuilt },
    { name: 'picker', component: unbuilt, excavator: unbuilt },
    { name: 'auth-picker', component: unbuilt },
    { name: 'debt-picker', component: unbuilt },
  ],
}
