import type { HeldId, NoticeTicket } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface ExitRoutes {
  '/exit/detail': Twinned & {
    noticeId: HeldId
    /** The vehicle that shows first. */
    transportWorkOrderId?: HeldId
  }
  '/exit/change-device': NoticeTicket
  '/exit/excavator-list': { orderId?: HeldId; noticeType?: string }
}

declare module '@/services/routes' {
  interface Routes extends ExitRoutes {}
}

export const exitRoutes: RouteTable<ExitRoutes> = {
  '/exit/detail': {
    title: '退场详情',
    component: () => import('./detail/ExitDetail'),
    excavator: () => import('./detail/ExitDetailExcavator'),
  },
  '/exit/change-device': { title: '修改退场设备', component: () => import('./change/ChangeDevice') },
  '/exit/excavator-list': { title: '退场', component: () => import('./list/ExitListExcavator') },
}
