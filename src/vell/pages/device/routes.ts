import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface DeviceRoutes {
  '/device/info-entry': AnyParams
  '/device/binding-result': AnyParams
  '/device/num-list': AnyParams
  '/device/view-location': AnyParams
  '/device/detail': AnyParams & Twinned
  '/device/instance-detail': AnyParams & Twinned
  '/device/picker': AnyParams & Twinned
  '/device/form': AnyParams & Twinned
  '/device/form-detail': AnyParams & Twinned
  '/device/filter-search': AnyParams
  '/device/localtion-search': AnyParams
  '/device/brand-search': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends DeviceRoutes {}
}

export const deviceRoutes: RouteTable<DeviceRoutes> = {
  '/device/info-entry': { component: unbuilt },
  '/device/binding-result': { component: unbuilt },
  '/device/num-list': { component: unbuilt },
  '/device/view-location': { component: unbuilt },
  '/device/detail': { component: unbuilt, excavator: unbuilt },
  '/device/instance-detail': { component: unbuilt, excavator: unbuilt },
  '/device/picker': { component: unbuilt, excavator: unbuilt },
  '/device/form': { component: unbuilt, excavator: unbuilt },
  '/device/form-detail': { component: unbuilt, excavator: unbuilt },
  '/device/filter-search': { component: unbuilt },
  '/device/localtion-search': { component: unbuilt },
  '/device/brand-search': { component: unbuilt },
}
