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
  '/delivery/detail': { title: '发车详情', component: () => import('./DeliveryDetail') },
  '/delivery/photo-example': {
    title: '拍照示例',
    component: () => import('./PhotoExample'),
    options: dialog,
  },
}
