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
    /** With `multiple`: the customers that are chosen at first, by id. */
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
  '/customer': { title: '客户', component: () => import('./CustomerList'), excavator: true },
  '/customer/detail': { title: '客户详情', component: () => import('./CustomerDetail'), excavator: true },
  '/customer/form': { title: '新增客户', component: () => import('./form/CustomerForm'), excavator: true },
  '/customer/info': { title: '基本信息', component: () => import('./CustomerProfile'), excavator: true },
  '/customer/picker': { title: '选择客户', component: () => import('./CustomerPicker'), excavator: true },
  '/customer/history': { title: '客户历程', component: () => import('./CustomerHistory') },
  '/customer/identity/form': { title: '添加身份证信息', component: () => import('./identity/IdentityForm') },
  '/customer/identity/detail': { title: '身份证信息', component: () => import('./identity/IdentityDetail') },
}
