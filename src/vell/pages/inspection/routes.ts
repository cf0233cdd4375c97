import { fromParams } from '@/components/screenOptions'
import type { HeldId, NoticePerson } from '@/services/apis/types'
import type { RouteTable, ScreenOptions, Twinned } from '@/services/routes'

type Inspection = {
  noticeId: HeldId
  logisticsMethods?: number | null
  transportWorkOrderId?: HeldId
  /** The driver inspects, in the store's name. */
  driverDelivery?: boolean | null
  partyBSignatory?: NoticePerson | null
}

export interface InspectionRoutes {
  '/inspection/detail/enter': Twinned &
    Inspection & {
      noticeType?: string | null
      warehouseTicketId?: HeldId
      /** The vehicle that shows first. */
      transportWorkOrderCode?: string | null
      transportId?: HeldId
    }
  '/inspection/detail/exit': Twinned &
    Inspection & {
      warehouseTicketId?: HeldId
      logisticsCompanyId?: HeldId
    }
  '/inspection/fee-form': {
    deviceName?: string | null
    deviceNumber?: string | null
    /** Whether an app screen or a web page gets the answer. */
    from?: 'NATIVE' | 'H5'
    routeOptions?: ScreenOptions
  }
}

declare module '@/services/routes' {
  interface Routes extends InspectionRoutes {}
}

export const inspectionRoutes: RouteTable<InspectionRoutes> = {
  '/inspection/detail/enter': {
    title: '设备验机',
    component: () => import('./enter/InspectionDetailEnter'),
    excavator: () => import('./enter/InspectionDetailEnterExcavator'),
  },
  '/inspection/detail/exit': {
    title: '设备验机',
    component: () => import('./exit/InspectionDetailExit'),
    excavator: () => import('./exit/InspectionDetailExitExcavator'),
  },
  '/inspection/fee-form': {
    title: '添加附加费用',
    component: () => import('./FeeForm'),
    options: fromParams,
  },
}
