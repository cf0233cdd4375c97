import type { HeldId, Team } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MeRoutes {
  '/me/settings': undefined
  '/me/settings/account': undefined
  '/me/settings/rule': undefined
  '/me/settings/about': undefined
  '/me/settings/notification': undefined
  '/me/teams': {
    /** The team to begin with; `initialRouteName` is its name, which others may have as well. */
    teamId?: HeldId
    initialRouteName?: string | null
    teams?: Team[] | null
  }
  '/me/teams/handover': {
    /** The salesman whose customers are handed over. */
    fromBdId: HeldId
    /** Only this customer is handed over, not all of them. */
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
  '/me/settings': { title: '设置', component: () => import('./settings/Settings') },
  '/me/settings/account': { title: '帐号与安全', component: () => import('./settings/Account') },
  '/me/settings/rule': { title: '服务协议与规则', component: () => import('./settings/Rule') },
  '/me/settings/about': { title: '关于我们', component: () => import('./settings/About') },
  '/me/settings/notification': { title: '消息通知', component: () => import('./settings/Notification') },
  '/me/teams': { title: '我的团队', component: () => import('./teams/MemberList') },
  '/me/teams/handover': { title: '转交客户', component: () => import('./teams/CustomerForm') },
  '/me/unregister': { title: '账号注销', component: () => import('./unregister/Unregister') },
  '/me/verify-phone': { title: '短信验证', component: () => import('./unregister/VerifyPhone') },
}
