import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const clueRoutes: RouteGroup = {
  name: 'clue',
  children: [
    { name: '', component: unbuilt },
    { name: 'detail', component: unbuilt },
    { name: 'form', component: unbuilt },
  ],
}
