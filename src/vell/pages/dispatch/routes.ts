import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface DispatchRoutes {
  '/dispatch/detail': { expressOrderId: HeldId; isEdit?: boolean; pushSource?: boolean }
}

declare module '@/services/routes' {
  interface Routes extends DispatchRoutes {}
}

export const dispatchRoutes: RouteTable<DispatchRoutes> = {
  '/dispatch/detail': { title: '前往派车', component: () => import('./DispatchDetail') },
}
