import type { HeldId, Team } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MeRoutes {
  '/me/settings': undefined
  '/me/settings/account': undefined
  '/me/settings/rule': undefined
  '/me/settings/about': undefined
  '/me/settings/notification': undefined
  '/me/teams': { initialRouteName?: string | null; teams?: Team[] | null }
  '/me/teams/handover': {
    /** Whose customers move. */
    fromBdId: HeldId
    /** Only this one. */
    fromCustomerId?: HeldId
  }
  '/me/unregister': undefined
  '/me/verify-phone': {
    title?: string
    submitText?: string
    currentPhone?: string | null
    onResult?: (result: { success: boolean }) => void
  }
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
  '/me/teams': { component: () => import('./teams/MemberList') },
  '/me/teams/handover': { component: () => import('./teams/CustomerForm') },
  '/me/unregister': { component: () => import('./unregister/Unregister') },
  '/me/verify-phone': { component: () => import('./unregister/VerifyPhone') },
}
