import type {
  DemandLine,
  DeviceOperatingCondition,
  HeldId,
  SpuNode,
  StatusCount,
} from '@/services/apis/types'
import type { ScanResult } from '@/services/deviceSearch'
import type { EventName } from '@/services/events'
import type { RouteTable, Twinned } from '@/services/routes'

type DemandParams = {
  projectId?: HeldId
  /** An opportunity's lines have prices, a lead's have none. */
  isBusiness?: boolean
  /** For excavators: where the answer goes. */
  eventType?: EventName
  leasingModel?: string | null
}

type DemandLineParams = DemandParams & {
  defaultValue?: DemandLine
  /** The type of machine with its models; if missing, it is read from `defaultValue`. */
  spu?: SpuNode
  /** The line's key in the cart, which comes back with the answer. */
  index?: string | number
  categoryId?: HeldId
  categoryName?: string | null
  readOnly?: boolean
}

type SearchScope = { spuId?: HeldId; warehouseId?: HeldId }

export interface DeviceRoutes {
  '/device/info-entry': Pick<ScanResult, 'qrcode' | 'boundData' | 'location'>
  '/device/binding-result': undefined
  '/device/num-list': { factoryNo?: string | null }
  '/device/view-location': {
    deviceInstanceId: HeldId
    operatingCondition?: DeviceOperatingCondition | null
  }
  '/device/detail': Twinned & { deviceMerchantGoodsId: HeldId }
  '/device/instance-detail': Twinned & { deviceInstanceId: HeldId }
  '/device/picker': Twinned &
    DemandParams & {
      /** The cart to start from. */
      defaultValue?: Record<string, DemandLine>
      defaultVisible?: boolean
    }
  '/device/form': Twinned & DemandLineParams
  '/device/form-detail': Twinned & DemandLineParams
  '/device/filter-search': SearchScope & {
    /** A state of the fleet's counts. */
    statusItem?: { label: string; value?: StatusCount | null }
  }
  '/device/localtion-search': SearchScope
  '/device/brand-search': SearchScope
}

declare module '@/services/routes' {
  interface Routes extends DeviceRoutes {}
}

export const deviceRoutes: RouteTable<DeviceRoutes> = {
  '/device/info-entry': { component: () => import('./binding/DeviceInfoEntry') },
  '/device/binding-result': { component: () => import('./binding/DeviceBindingResult') },
  '/device/num-list': { title: '设备查询', component: () => import('./binding/DeviceNoList') },
  '/device/view-location': { title: '查看位置', component: () => import('./instance/ViewLocation') },
  '/device/detail': {
    title: '设备货品详情',
    component: () => import('./goods/DeviceDetail'),
    excavator: () => import('./goods/DeviceDetailExcavator'),
  },
  '/device/instance-detail': {
    component: () => import('./instance/InstanceDetail'),
    excavator: () => import('./instance/InstanceDetailExcavator'),
  },
  '/device/picker': {
    title: '添加设备',
    component: () => import('./demand/DevicePicker'),
    excavator: () => import('./demand/DevicePickerExcavator'),
  },
  '/device/form': {
    title: '租赁设备信息',
    component: () => import('./demand/DeviceForm'),
    excavator: () => import('./demand/DeviceFormExcavator'),
  },
  '/device/form-detail': {
    title: '设备详情',
    component: () => import('./demand/DeviceForm'),
    excavator: () => import('./demand/DeviceFormExcavator'),
  },
  '/device/filter-search': { component: () => import('./search/DeviceFilterPage') },
  '/device/localtion-search': { component: () => import('./search/DeviceFilterLocationSearch') },
  '/device/brand-search': { component: () => import('./search/DeviceFilterBrandSearch') },
}
