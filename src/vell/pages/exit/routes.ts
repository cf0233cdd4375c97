import { unbuilt } from '@/components/unbuilt'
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
  '/exit/detail': { component: unbuilt, excavator: unbuilt },
  '/exit/change-device': { component: unbuilt },
  '/exit/excavator-list': { component: unbuilt },
}
