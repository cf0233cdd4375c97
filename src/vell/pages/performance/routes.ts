import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const performanceRoutes: RouteGroup = {
  name: 'performance',
  children: [
    { name: 'enter/use-card', component: unbuilt, excavator: unbuilt },
    { name: 'enter', component: unbuilt, excavator: unbuilt },
    { name: 'exit/use-card', component: unbuilt, excavator: unbuilt },
    { name: 'exit', component: unbuilt, excavator: unbuilt },
  ],
}
