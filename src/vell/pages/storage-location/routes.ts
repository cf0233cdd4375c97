import { unbuilt } from '@/components/unbuilt'
import type { HeldId, Id, StorageLocation } from '@/services/apis/types'
import type { EventName } from '@/services/events'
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
    /** Brings the chosen place. */
    event: EventName
    defaultValue?: { locationId?: HeldId } | null
    excludeIds?: Id[]
  }
}

declare module '@/services/routes' {
  interface Routes extends StorageLocationRoutes {}
}

export const storageLocationRoutes: RouteTable<StorageLocationRoutes> = {
  '/storage-location/picker': { component: unbuilt, excavator: unbuilt },
  '/storage-location/create': { component: unbuilt, excavator: unbuilt },
  '/storage-location/distribution-picker': { component: unbuilt, excavator: unbuilt },
}
