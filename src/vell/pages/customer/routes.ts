import { unbuilt } from '@/components/unbuilt'
import type { CustomerRecord } from '@/services/apis/types'
import type { AnyParams, RouteTable, Twinned } from '@/services/routes'

export interface CustomerRoutes {
  '/customer': AnyParams & Twinned
  '/customer/detail': AnyParams & Twinned
  '/customer/form': AnyParams & Twinned
  '/customer/info': AnyParams & Twinned
  '/customer/picker': Twinned & {
    multiple?: boolean
    /** The choice that several-at-once starts with, by id. */
    defaultValue?: Record<string, CustomerRecord>
    /** Listed, but not to be chosen. */
    disabledValues?: CustomerRecord[]
  }
  '/customer/history': AnyParams
  '/customer/identity/form': AnyParams
  '/customer/identity/detail': AnyParams
}

declare module '@/services/routes' {
  interface Routes extends CustomerRoutes {}
}

export const customerRoutes: RouteTable<CustomerRoutes> = {
  '/customer': { component: unbuilt, excavator: unbuilt },
  '/customer/detail': { component: unbuilt, excavator: unbuilt },
  '/customer/form': { component: unbuilt, excavator: unbuilt },
  '/customer/info': { component: unbuilt, excavator: unbuilt },
  '/customer/picker': {
    component: () => import('./CustomerPicker'),
    excavator: () => import('./CustomerPickerExcavator'),
  },
  '/customer/history': { component: unbuilt },
  '/customer/identity/form': { component: unbuilt },
  '/customer/identity/detail': { component: unbuilt },
}
