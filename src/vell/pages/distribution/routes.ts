import { unbuilt } from '@/components/unbuilt'
import type { HeldId } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface DistributionRoutes {
  '/distribution/form': Twinned & { noticeId: HeldId }
  '/distribution/exit-form': Twinned & { noticeId: HeldId }
  '/distribution/landing': { noticeId?: HeldId }
  '/distribution/inventory-picker': {
    device: object
    noticeTicketId: HeldId
    locationId: HeldId
    locationType?: number | null
    maxCount: number
    onResult: (quantities: object[]) => void
  }
}

declare module '@/services/routes' {
  interface Routes extends DistributionRoutes {}
}

export const distributionRoutes: RouteTable<DistributionRoutes> = {
  '/distribution/form': { component: unbuilt, excavator: unbuilt },
  '/distribution/exit-form': { component: unbuilt, excavator: unbuilt },
  '/distribution/landing': { component: unbuilt },
  '/distribution/inventory-picker': { component: unbuilt },
}
