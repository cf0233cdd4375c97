import type { Id, Sparse } from './shared'

/** A row of the orders that the platform hands over to a merchant. */
export type OverflowOrderRow = Sparse<{
  id: Id
  projectName: string
  /** `ORDER_STATUS` */
  status: string
  statusDesc: string
  entryDate: string
  /** The lessee. */
  tenantry: string
  orderTagDescList: string[]
  /** `ORDER_SOURCE_TYPE` */
  sourceType: number
  devicesRequirements: Sparse<{
    coverImageUrl: string
    deviceName: string
    rentalEquipmentDisplayInfo: string
  }>[]
}>

export type OverflowOrderCounts = Sparse<{
  orderCount: number
  waitSignOrderCount: number
  signOrderCount: number
  endOrderCount: number
}>
