import type { ExitDestination, HeldId, Id, StorageLocation } from '@/services/apis/types'
import type { EventWith } from '@/services/events'
import type { RouteTable, Twinned } from '@/services/routes'

export interface StorageLocationRoutes {
  '/storage-location/picker': Twinned & {
    /** The place that the machines come to, not the one that they leave. */
    checkIn?: boolean
    exclude?: StorageLocation
    /** Metres. */
    distanceLimit?: number
  }
  '/storage-location/create': Twinned & { distanceLimit?: number }
  '/storage-location/distribution-picker': Twinned & {
    customerOrderId: HeldId
    noticeTicketId: HeldId
    /** The event that brings the chosen place to the opener. */
    event: EventWith<ExitDestination>
    defaultValue?: { locationId?: HeldId } | null
    excludeIds?: Id[]
  }
}

declare module '@/services/routes' {
  interface Routes extends StorageLocationRoutes {}
}

const picker = () => import('./StorageLocationPicker')
const create = () => import('./StorageLocationCreate')
const distributionPicker = () => import('./DistributionLocationPicker')

export const storageLocationRoutes: RouteTable<StorageLocationRoutes> = {
  '/storage-location/picker': { title: '选择地址', component: picker, excavator: true },
  '/storage-location/create': { title: '新增暂存地', component: create, excavator: true },
  '/storage-location/distribution-picker': {
    title: '选择目的地',
    component: distributionPicker,
    excavator: true,
  },
}
