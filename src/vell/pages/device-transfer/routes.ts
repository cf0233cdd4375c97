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

const form = () => import('./DeviceTransferForm')
const detail = () => import('./DeviceTransferDetail')
const list = () => import('./DeviceTransferList')
const propertyPicker = () => import('./PropertyPicker')

export const deviceTransferRoutes: RouteTable<DeviceTransferRoutes> = {
  '/device-transfer/form': { title: '调拨', component: form, excavator: true },
  '/device-transfer/detail': { title: '调拨明细', component: detail, excavator: true },
  '/device-transfer/list': { title: '历史记录', component: list, excavator: true },
  '/device-transfer/property-picker': { title: '选择资产', component: propertyPicker, excavator: true },
}
