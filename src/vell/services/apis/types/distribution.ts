import type { AvailableDevice, EnterDispatch, ExitDispatch, TransferAsset } from './logistics'
import type { AddressRecord, Amount, Id, Sparse } from './shared'

/** A place of the merchant that sends machines to a site or takes them back. */
export type DispatchPlace = Sparse<{
  locationId: Id
  /** The server's own code: it goes back as it came. */
  locationType: Id
  locationName: string
  /** How far it is from the site, as a text. */
  projectDistanceStr: string
  areaAddressModel: AddressRecord
}>

/** So many machines of one model. */
export type ModelCount = Sparse<{ skuId: Id; skuName: string; count: Amount }>

/** The machines of one model that stand at a place. */
export type ModelStock = Sparse<{
  skuId: Id
  skuName: string
  inventory: Amount
  /** Some of them are borrowed. */
  borrowInventory: boolean
}>

/** So many machines of a type that a notice moves. */
export type DispatchLine = Sparse<{ customerSellItemId: Id; customerSellItemName: string; count: Amount }>

/** The machines at one place that would do for such a line. */
export type DispatchStock = Sparse<{
  customerSellItemId: Id
  customerSellItemName: string
  inventory: Amount
  borrowInventory: boolean
  /** What the server would take of them. */
  lockDeviceSkuInventors: Sparse<{ skuId: Id; skuName: string; totalLockQuantity: Amount }>[]
}>

type Distribution = {
  projectName: string
  useCarAddress: Sparse<{ detailedAddress: string }>
  logisticsMethodsDesc: string
  toBeDispatchDevices: DispatchLine[]
}

/** An entry notice, and the places whose machines could go. */
export type EntryDistribution = Sparse<
  Distribution & {
    enterSiteTime: string
    dispatchLocations: Sparse<{ existLocation: DispatchPlace; dispatchDevices: DispatchStock[] }>[]
  }
>

/** An exit notice whose machines need places to go to. */
export type ExitDistribution = Sparse<Distribution & { exitSiteTime: string; customerOrderId: Id }>

/** A place to which machines go, with what could go there. */
export type ExitDestination = Sparse<{
  existLocation: DispatchPlace
  dispatchDevices: Sparse<{
    customerSellItemId: Id
    customerSellItemName: string
    rentingNum: Amount
    borrowNum: Amount
  }>[]
}>

/** Where machines may go that leave a site. */
export type ExistingPlace = Sparse<{ id: Id; name: string; address: string }>

/** A machine that an excavator merchant's entry needs; the server may propose one. */
export type EntryDispatchDevice = AvailableDevice & Sparse<{ customerSellItemId: Id }>

export type ExcavatorEntryDispatch = EnterDispatch &
  Sparse<{ processCode: number; projectId: Id; deviceList: EntryDispatchDevice[] }>

/** A machine that leaves an excavator merchant's customer; what else the server says of it goes back with it. */
export type ExitDispatchDevice = Sparse<{
  skuName: string
  tags: string[]
  dispatchExitOrderId: Id
  destinationType: string
  /** The warehouse to which it would return. */
  targetLocation: AddressRecord
  deviceInstance: AvailableDevice
}>

export type ExcavatorExitDispatch = ExitDispatch &
  Sparse<{
    processCode: number
    releaseTime: string
    sourceLocation: AddressRecord
    contactId: Id
    dispatchExitOrderId: Id
    exitNoticeTicketId: Id
    noticeId: Id
    exitDispatchDevices: ExitDispatchDevice[]
  }>

/** Machines that went from one of the merchant's places to another. */
export type DeviceTransfer = Sparse<{
  id: Id
  code: string
  type: number
  transferOutAddress: Sparse<{ name: string }>
  transferInAddress: Sparse<{ name: string }>
  /** A carrier moved them, with the vehicle named below. */
  logistics: boolean
  logisticsPlate: string
  logisticsDriver: string
  contactPhone: string
  logisticsFee: Amount
  transferOperatorName: string
  transferTime: string
  reason: string
  transferDevices: TransferAsset[]
}>
