import type { Amount, Id, Sparse } from './shared'

/** What the sales staff added of one kind. */
export type SalesIndex = Sparse<{
  type: string
  /** "SUCCESS": the server could compute it. */
  requestStatus: string
  currentValue: Amount
  /** The value of the period before. */
  compareValue: Amount
}>

export type SalesStatistics = Sparse<{ statistics: SalesIndex[]; currentTime: string }>

export type DeviceFigures = Sparse<{ total: Amount; waitRent: Amount; goOutRatio: Amount }>

/** One type of machine. */
export type DeviceStatistic = DeviceFigures &
  Sparse<{ deviceMerchantGoodsId: Id; categoryId: Id; goodName: string; deviceModel: string }>

export type DeviceStatistics = Sparse<{ statistics: DeviceStatistic[]; totalStatistic: DeviceFigures }>
