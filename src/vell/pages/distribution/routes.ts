import type { HeldId, ModelCount } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'
import type { PlannedDevice } from './entry/plan'

export interface DistributionRoutes {
  '/distribution/form': Twinned & { noticeId: HeldId }
  '/distribution/exit-form': Twinned & { noticeId: HeldId }
  '/distribution/landing': { noticeId?: HeldId }
  '/distribution/inventory-picker': {
    device: PlannedDevice
    noticeTicketId: HeldId
    locationId: HeldId
    locationType?: HeldId
    maxCount: number
    onResult: (chosen: ModelCount[]) => void
  }
}

declare module '@/services/routes' {
  interface Routes extends DistributionRoutes {}
}

export const distributionRoutes: RouteTable<DistributionRoutes> = {
  '/distribution/form': {
    title: '进场调度',
    component: () => import('./entry/DistributionForm'),
    excavator: () => import('./excavator/DistributionFormExcavator'),
  },
  '/distribution/exit-form': {
    title: '退场调度',
    component: () => import('./exit/DistributionExitForm'),
    excavator: () => import('./excavator/DistributionExitFormExcavator'),
  },
  '/distribution/landing': { title: '进场调度', component: () => import('./DistributionLanding') },
  '/distribution/inventory-picker': { title: '选择设备', component: () => import('./entry/InventoryPicker') },
}
