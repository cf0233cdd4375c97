import type { DeliveryParty, HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface LogisticsRoutes {
  '/logistics/form': { noticeTicketId: HeldId; defaultValues?: DeliveryParty }
}

declare module '@/services/routes' {
  interface Routes extends LogisticsRoutes {}
}

export const logisticsRoutes: RouteTable<LogisticsRoutes> = {
  '/logistics/form': { title: '完善配送信息', component: () => import('./LogisticsForm') },
}
