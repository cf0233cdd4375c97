import { unbuilt } from '@/components/unbuilt'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface RepairRoutes {
  '/repair/detail': AnyParams & Twinned
  '/repair/complete-ahead': AnyParams
  '/repair/phone-summary': AnyParams
  '/repair/fill-fault-info': AnyParams
  '/repair/fill-fault-info-submit': AnyParams
  '/repair/parts-picker': AnyParams
  '/repair/parts-form': AnyParams & Twinned
  '/repair/identify-damage-form': AnyParams
  '/repair/parts-cost-form': AnyParams
  '/repair/extra-cost-form': AnyParams
  '/repair/repair-list': AnyParams & Twinned
  '/repair/form': AnyParams & Twinned
  '/repair/picker-relate-contract': AnyParams & Twinned
  '/repair/result/form': AnyParams & Twinned
  '/repair/addition-fee/form': AnyParams & Twinned
}

declare module '@/services/routes' {
  interface Routes extends RepairRoutes {}
}

export const repairRoutes: RouteTable<RepairRoutes> = {
  '/repair/detail': { component: unbuilt, excavator: unbuilt },
  '/repair/complete-ahead': { component: unbuilt },
  '/repair/phone-summary': { component: unbuilt },
  '/repair/fill-fault-info': { component: unbuilt },
  '/repair/fill-fault-info-submit': { component: unbuilt },
  '/repair/parts-picker': { component: unbuilt },
  '/repair/parts-form': { component: unbuilt, excavator: unbuilt },
  '/repair/identify-damage-form': { component: unbuilt },
  '/repair/parts-cost-form': { component: unbuilt },
  '/repair/extra-cost-form': { component: unbuilt },
  '/repair/repair-list': { component: unbuilt, excavator: unbuilt },
  '/repair/form': { component: unbuilt, excavator: unbuilt },
  '/repair/picker-relate-contract': { component: unbuilt, excavator: unbuilt },
  '/repair/result/form': { component: unbuilt, excavator: unbuilt },
  '/repair/addition-fee/form': { component: unbuilt, excavator: unbuilt },
}
