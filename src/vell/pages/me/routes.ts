import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable } from '@/services/routes'

export interface MeRoutes {
  '/me/settings': undefined
  '/me/settings/account': undefined
  '/me/settings/rule': undefined
  '/me/settings/about': undefined
  '/me/settings/notification': undefined
  '/me/teams': AnyParams
  '/me/teams/handover': AnyParams
  '/me/unregister': AnyParams
  '/me/verify-phone': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends MeRoutes {}
}

export const meRoutes: RouteTable<MeRoutes> = {
  '/me/settings': { component: () => import('./settings/Settings') },
  '/me/settings/account': { component: () => import('./settings/Account') },
  '/me/settings/rule': { component: () => import('./settings/Rule') },
  '/me/settings/about': { component: () => import('./settings/About') },
  '/me/settings/notification': { component: () => import('./settings/Notification') },
  '/me/teams': { component: unbuilt },
  '/me/teams/handover': { component: unbuilt },
  '/me/unregister': { component: unbuilt },
  '/me/verify-phone': { component: unbuilt },
}
