import type {
  AdditionFee,
  Amount,
  DamageOrder,
  ExcavatorRepairOrder,
  ExtraCostLine,
  HeldId,
  Id,
  PartsTreeNode,
  RepairPartLine,
  Sparse,
} from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'
import { loadExcavatorRepairList, loadRepairList } from '.'

type PartsScope = {
  deviceInstanceId?: HeldId
  withCost?: boolean
  cityCode?: HeldId
  isRepairTypeInnerOnly?: boolean
}

/** A part from the tree, or the line that was made of one. */
export type PartToDescribe = PartsScope &
  PartsTreeNode &
  RepairPartLine & { bomType?: number; bomName?: string | null }

export interface RepairRoutes {
  '/repair/detail': Twinned & {
    id: HeldId
    /** Comes with a message: what opens over the screen. */
    autoShow?: string
  }
  '/repair/complete-ahead': {
    id: HeldId
    solutionType: string
    issueType?: 'REPEATED_REPAIR'
    deviceInstanceId?: HeldId
  }
  '/repair/phone-summary': { id: HeldId }
  '/repair/fill-fault-info': {
    id: HeldId
    deviceInstanceId?: HeldId
    deviceCustomerSellitemName?: string | null
    deviceNo?: string | null
    cityCode?: HeldId
    isRepairTypeInnerOnly?: boolean
    /** The plan to change. */
    editData?: RepairPartLine[] | null
  }
  '/repair/fill-fault-info-submit': { id: HeldId; againSubmit?: boolean }
  '/repair/parts-picker': PartsScope & { bomType?: number; deviceModel?: string }
  '/repair/parts-form': Twinned & PartToDescribe
  '/repair/identify-damage-form': {
    repairWorkOrderId?: HeldId
    repairSolutionId?: HeldId
    repairType?: string | null
    /** The damage order to edit. */
    defaultValue?: DamageOrder
  }
  '/repair/parts-cost-form': {
    repairSolutionId?: HeldId
    repairType?: string | null
    defaultValue?: RepairPartLine[]
    formatAmount?: (amount?: Amount | null) => string
  }
  '/repair/extra-cost-form': ExtraCostLine & {
    damageType?: string | null
    orderId?: HeldId
    deviceInstanceId?: HeldId
    repairSolutionId?: HeldId
    /** The kinds of fee that the order has already: a new line can't be of these. */
    existedAdditionTypes?: (string | null | undefined)[]
  }
  '/repair/repair-list': Twinned
  '/repair/form': Twinned &
    Sparse<{
      id: Id
      operatingCondition: unknown
      classification: number
      scene: number
      device: Sparse<{ id: Id; factoryNo: string; machineType: string }>
      contract: Sparse<{ serviceOrderId: Id; projectName: string; contractId: Id }>
      errDetails: RepairPartLine[]
    }>
  '/repair/picker-relate-contract': Twinned & { deviceInstanceId?: HeldId }
  '/repair/result/form': Twinned & { data: ExcavatorRepairOrder }
  '/repair/addition-fee/form': Twinned & { data?: AdditionFee; index: number }
}

declare module '@/services/routes' {
  interface Routes extends RepairRoutes {}
}

const loadForm = () => import('./excavator/RepairCreate')
const loadContracts = () => import('./excavator/RelateContractPicker')
const loadResult = () => import('./excavator/RepiarResultForm')
const loadFee = () => import('./excavator/AdditionFeeForm')

export const repairRoutes: RouteTable<RepairRoutes> = {
  '/repair/detail': {
    title: '场外维修工单',
    component: () => import('./RepairDetail'),
    excavator: () => import('./excavator/RepairDetailExcavator'),
  },
  '/repair/complete-ahead': { title: '电话完工', component: () => import('./ahead/CompleteAhead') },
  '/repair/phone-summary': { title: '填写电话沟通纪要', component: () => import('./ahead/PhoneSummary') },
  '/repair/fill-fault-info': { title: '填写维修方案', component: () => import('./plan/FillFaultInfo') },
  '/repair/fill-fault-info-submit': {
    title: '填写处理结果',
    component: () => import('./result/FillFaultInfoSubmit'),
  },
  '/repair/parts-picker': { title: '添加部件', component: () => import('./fault/RepairPartsPicker') },
  '/repair/parts-form': {
    title: '维修部件',
    component: () => import('./fault/RepairPartsForm'),
    excavator: () => import('./fault/RepairPartsFormExcavator'),
  },
  '/repair/identify-damage-form': {
    title: '创建定损单',
    component: () => import('./damage/RepairPartsForm'),
  },
  '/repair/parts-cost-form': {
    title: '添加维修项及费用',
    component: () => import('./damage/RepairPartsCostForm'),
  },
  '/repair/extra-cost-form': { title: '附加服务费用', component: () => import('./damage/ExtraCostForm') },
  '/repair/repair-list': { title: '场外维修', component: loadRepairList, excavator: loadExcavatorRepairList },
  '/repair/form': { title: '创建维修工单', component: loadForm, excavator: true },
  '/repair/picker-relate-contract': { title: '关联合同', component: loadContracts, excavator: true },
  '/repair/result/form': { title: '填写处理结果', component: loadResult, excavator: true },
  '/repair/addition-fee/form': { title: '填写附加费用', component: loadFee, excavator: true },
}
