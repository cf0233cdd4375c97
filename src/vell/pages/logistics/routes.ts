import { unbuilt } from '@/components/unbuilt'
import type { HeldId, Sparse } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface LogisticsRoutes {
  '/logistics/form': {
    noticeTicketId: HeldId
    defaultValues?: Sparse<{ logisticsName: string; logisticsPhone: string }>
  }
}

declare module '@/services/routes' {
  interface Routes extends LogisticsRoutes {}
}

export const logisticsRoutes: RouteTable<LogisticsRoutes> = {
  '/logistics/form': { component: unbuilt },
}
