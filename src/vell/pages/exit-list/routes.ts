import { loadExitList } from '@/pages/exit'
import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface ExitListRoutes {
  '/exit/list': { orderId?: HeldId; noticeType?: string }
}

declare module '@/services/routes' {
  interface Routes extends ExitListRoutes {}
}

export const exitListRoutes: RouteTable<ExitListRoutes> = {
  '/exit/list': { title: '退场', component: loadExitList },
}
