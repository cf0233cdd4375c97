import { unbuilt } from '@/components/unbuilt'
import type { RouteGroup } from '@/services/routes'

export const meRoutes: RouteGroup = {
  name: 'me',
  children: [
    { name: 'settings', component: () => import('./settings/Settings') },
    { name: 'settings/account', component: () => import('./settings/Account') },
    { name: 'settings/rule', component: () => import('./settings/Rule') },
    { name: 'settings/about', component: () => import('./settings/About') },
    { name: 'settings/notification', component: () => import('./settings/Notification') },
    { name: 'teams', component: unbuilt },
    { name: 'teams/handover', component: unbuilt },
    { name: 'unregister', component: unbuilt },
    { name: 'verify-phone', component: unbuilt },
  ],
}
