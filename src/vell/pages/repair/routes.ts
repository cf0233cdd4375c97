import { unbuilt } from '@/components/unbuilt'
import type {
  AdditionFee,
  Amount,
  ExcavatorRepairOrder,
  ExtraCostLine,
  HeldId,
  Id,
  RepairPartLine,
  Sparse,
} from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'
import { loadRepairList } from '.'

type PartsScope = {
  deviceInstanceId?: HeldId
  withCost?: boolean
  cityCode?: HeldId
  isRepairTypeInnerOnly?: boolean
}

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
  /** A new line's part, or the line to edit. */
  '/repair/parts-form': Twinned & PartsScope & RepairPartLine
  '/repair/identify-damage-form': {
    repairWorkOrderId?: HeldId
    repairSolutionId?: HeldId
    repairType?: string | null
    /** The damage order to edit. */
    defaultValue?: object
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
    /** For a new line: those that cannot be chosen again. */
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

export const repairRoutes: RouteTable<RepairRoutes> = {
  '/repair/detail': { component: () => import('./RepairDetail'), excavator: unbuilt },
  '/repair/complete-ahead': { component: () => import('./ahead/CompleteAhead') },
  '/repair/phone-summary': { component: () => import('./ahead/PhoneSummary') },
  '/repair/fill-fault-info': { component: unbuilt },
  '/repair/fill-fault-info-submit': { component: unbuilt },
  '/repair/parts-picker': { component: unbuilt },
  '/repair/parts-form': { component: unbuilt, excavator: unbuilt },
  '/repair/identify-damage-form': { component: unbuilt },
  '/repair/parts-cost-form': { component: unbuilt },
  '/repair/extra-cost-form': { component: unbuilt },
  '/repair/repair-list': { component: loadRepairList, excavator: unbuilt },
  '/repair/form': { component: unbuilt, excavator: unbuilt },
  '/repair/picker-relate-contract': { component: unbuilt, excavator: unbuilt },
  '/repair/result/form': { component: unbuilt, excavator: unbuilt },
  '/repair/addition-fee/form': { component: unbuilt, excavator: unbuilt },
}
