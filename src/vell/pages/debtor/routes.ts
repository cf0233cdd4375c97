import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const debtorRoutes: RouteGroup = {
  name: 'debtor',
  children: [
    { name: 'picker', component: unbuilt },
    { name: 'form', component: unbuilt },
  ],
}
