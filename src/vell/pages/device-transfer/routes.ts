import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface DeviceTransferRoutes {
  '/device-transfer/form': AnyParams & Twinned
  '/device-transfer/detail': AnyParams & Twinned
  '/device-transfer/list': AnyParams & Twinned
  '/device-transfer/property-picker': AnyParams & Twinned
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
