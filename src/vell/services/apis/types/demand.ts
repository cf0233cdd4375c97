import type { SpuMapping } from './device'
import type { Amount, Id, Sparse } from './shared'

/** What a store asks for a model. */
export type SpuPrice = Sparse<{
  taxMonthPrice: Amount
  taxDayPrice: Amount
  /** 2: prices outside the range are allowed after a warning. */
  blockFlag: number
  taxFloorMonthPrice: Amount
  taxListMonthPrice: Amount
  taxFloorDayPrice: Amount
  taxListDayPrice: Amount
}>

/** How many machines of a model a customer wants, and at what price. */
export type DemandLine = Sparse<{
  /** The server's own, once the line is stored. */
  id: Id
  spuId: Id
  spuName: string
  categoryId: Id
  categoryName: string
  num: number
  taxMonthPrice: Amount
  taxDayPrice: Amount
  leasingDays: number
  price: SpuPrice
  inventory: Sparse<{ inventoryNum: number }>
  spuMapping: SpuMapping
  /** The choice of `spuMapping` once more, with the ids of the chosen models. */
  selectSpuType: number
  models: Id[]
  /** A JSON text; `deviceTags` in it lists the line's tags. */
  extInfo: string
}>

/** An excavator's line carries the terms of its lease. Of the four rents only the one that applies is filled. */
export type ExcavatorLine = DemandLine &
  Sparse<{
    /** 1 by the month, 2 by the shift. */
    valuationWay: number
    /** 1 days, 2 months. */
    leasingUnit: number
    leasingMonths: Amount
    entryDate: string
    /** 1: the rent includes tax. */
    quoteTax: number
    taxMachineTeamPrice: Amount
    monthPrice: Amount
    machineTeamPrice: Amount
    /** 1 in steps of half a shift, 2 in proportion. */
    valuationRuleType: number
    /** By the month a percentage of the rent, by the shift the shifts that are charged each day. */
    rentFloor: Amount
    /** What the server locks and demands. */
    unEditableFields: string[]
    requiredFields: string[]
  }>

/** A machine that can be designated for a customer. */
export type DesignatedMachine = Sparse<{ deviceInstanceId: Id; factoryNo: string }>
