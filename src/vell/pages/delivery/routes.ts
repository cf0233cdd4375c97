import { dialog } from '@/components/screenOptions'
import type { HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface DeliveryRoutes {
  '/delivery/detail': { transportWorkOrderId: HeldId }
  '/delivery/photo-example': {
    noticeType?: string | null
    noTipsVisible?: boolean
    onConfirm?: () => void
  }
}

declare module '@/services/routes' {
  interface Routes extends DeliveryRoutes {}
}

export const deliveryRoutes: RouteTable<DeliveryRoutes> = {
  '/delivery/detail': { component: () => import('./DeliveryDetail') },
  '/delivery/photo-example': { component: () => import('./PhotoExample'), options: dialog },
}
