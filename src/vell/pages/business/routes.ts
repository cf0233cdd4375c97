import type { BusinessRecord, HeldId, PresetSalesPerson, RefitType } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface BusinessRoutes {
  '/business': Twinned & { initBds?: PresetSalesPerson[] }
  '/business/detail': Twinned & { id: HeldId; readOnly?: boolean }
  '/business/form': Twinned & {
    /** The opportunity's id, or that of the lead to make one from. */
    id?: HeldId
    fromClue?: boolean
    isCopy?: boolean
    /** The opportunity as its opener has loaded it: the form need not wait to ask what follows from it. */
    seen?: BusinessRecord
    /** What a new one starts with. */
    defaultValue?: object
    /** Titles the excavators' form as details. */
    isDetail?: boolean
    readOnly?: boolean
  }
  '/business/info': Twinned & { id: HeldId; readOnly?: boolean }
  /** `id` is the contract's. */
  '/business/check/form': Twinned & { id: HeldId; readOnly?: boolean }
  '/business/modify/price': {
    businessId?: HeldId
    orderId?: HeldId
    canEdit?: boolean
    /** Prices changed already for an opportunity that is not saved yet. */
    pendingPrices?: RefitType[]
    isOrderDetail?: boolean
  }
}

declare module '@/services/routes' {
  interface Routes extends BusinessRoutes {}
}

export const businessRoutes: RouteTable<BusinessRoutes> = {
  '/business': { title: '商机管理', component: () => import('./BusinessList'), excavator: true },
  '/business/detail': { title: '商机详情', component: () => import('./BusinessDetail'), excavator: true },
  '/business/form': {
    title: '填写商机信息',
    component: () => import('./form/BusinessForm'),
    excavator: () => import('./intention/BusinessFormExcavator'),
  },
  '/business/info': {
    title: '商机信息',
    component: () => import('./BusinessInfo'),
    excavator: () => import('./intention/BusinessFormExcavator'),
  },
  '/business/check/form': {
    title: '编辑合同',
    component: () => import('./intention/BusinessCheckForm'),
    excavator: true,
  },
  '/business/modify/price': { title: '改装单价', component: () => import('./price/ModifyPrice') },
}
