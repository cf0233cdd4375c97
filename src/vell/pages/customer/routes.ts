import { unbuilt } from '@/components/unbuilt'
import type { CustomerRecord, FileRecord, HeldId, PresetSalesPerson } from '@/services/apis/types'
import type { IdentityCard } from '@/components/business/customer/FormIDCard'
import type { RouteTable, Twinned } from '@/services/routes'

export interface CustomerRoutes {
  '/customer': Twinned & { initKeyword?: string; initBds?: PresetSalesPerson[] }
  '/customer/detail': Twinned & { id: HeldId; readOnly?: boolean }
  /** A record with an id is edited, one without is copied. */
  '/customer/form': Twinned & CustomerRecord & { isUpdateSignSubject?: boolean }
  '/customer/info': Twinned & { id: HeldId; readOnly?: boolean }
  '/customer/picker': Twinned & {
    multiple?: boolean
    /** The choice that several-at-once starts with, by id. */
    defaultValue?: Record<string, CustomerRecord>
    /** Listed, but not to be chosen. */
    disabledValues?: CustomerRecord[]
  }
  '/customer/history': { id: HeldId; readOnly?: boolean }
  '/customer/identity/form': IdentityCard & { verified?: boolean; readOnly?: boolean }
  '/customer/identity/detail': {
    name?: string | null
    idCardNo?: string | null
    /** The front first. */
    photos?: FileRecord[]
    readOnly?: boolean
  }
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
