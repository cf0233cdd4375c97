import { unbuilt } from '@/components/unbuilt'
import type { HeldId, StorageLocation, TransferAsset } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface DeviceTransferRoutes {
  '/device-transfer/form': Twinned
  '/device-transfer/detail': Twinned & { id: HeldId }
  '/device-transfer/list': Twinned
  '/device-transfer/property-picker': Twinned & {
    /** Chosen so far. */
    list?: TransferAsset[]
    /** The place that the machines leave. */
    position?: StorageLocation
    /** Metres. */
    distanceLimit?: number
  }
}

declare module '@/services/routes' {
  interface Routes extends DeviceTransferRoutes {}
}

export const deviceTransferRoutes: RouteTable<DeviceTransferRoutes> = {
  '/device-transfer/form': { component: unbuilt, excavator: unbuilt },
  '/device-transfer/detail': { component: unbuilt, excavator: unbuilt },
  '/device-transfer/list': { component: unbuilt, excavator: unbuilt },
  '/device-transfer/property-picker': { component: unbuilt, excavator: unbuilt },
}
