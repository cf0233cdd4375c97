import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const meRoutes: RouteGroup = {
  name: 'me',
  children: [
    { name: 'settings', component: unbuilt },
    { name: 'settings/account', component: unbuilt },
    { name: 'settings/rule', component: unbuilt },
    { name: 'settings/about', component: unbuilt },
    { name: 'settings/notification', component: unbuilt },
    { name: 'teams', component: unbuilt },
    { name: 'teams/handover', component: unbuilt },
    { name: 'unregister', component: unbuilt },
    { name: 'verify-phone', component: unbuilt },
  ],
}
