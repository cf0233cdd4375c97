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
  '/customer/identity/form': IdentityCard & { id?: HeldId; verified?: boolean; readOnly?: boolean }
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
  '/customer': {
    component: () => import('./CustomerList'),
    excavator: () => import('./CustomerListExcavator'),
  },
  '/customer/detail': {
    component: () => import('./CustomerDetail'),
    excavator: () => import('./CustomerDetailExcavator'),
  },
  '/customer/form': {
    component: () => import('./form/CustomerForm'),
    excavator: () => import('./form/CustomerFormExcavator'),
  },
  '/customer/info': {
    component: () => import('./CustomerProfile'),
    excavator: () => import('./CustomerProfileExcavator'),
  },
  '/customer/picker': {
    component: () => import('./CustomerPicker'),
    excavator: () => import('./CustomerPickerExcavator'),
  },
  '/customer/history': { component: () => import('./CustomerHistory') },
  '/customer/identity/form': { component: () => import('./identity/IdentityForm') },
  '/customer/identity/detail': { component: () => import('./identity/IdentityDetail') },
}
