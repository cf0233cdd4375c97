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
  /** A JSON text; `deviceTags` in it lists the line's tags. */
  extInfo: string
}>
