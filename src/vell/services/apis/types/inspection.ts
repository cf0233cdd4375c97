import type { NoticeDeviceInstance, NoticeGroup, NoticeVehicle } from './notice'
import type { Amount, FileRecord, Id, Sparse } from './shared'

/** What may be charged for besides the rent. */
export type FeeType = Sparse<{ feeType: Id; feeTypeDesc: string }>

/** An additional fee that was found at an inspection. */
export type InspectionFee = Sparse<{
  /** A `feeType`. */
  additionType: Id
  remark: string
  /** As typed, or as stored. */
  amount: Amount
}>

/** A photo that the server has already bears its own id. */
export type InspectionPhoto = FileRecord & Sparse<{ fileId: Id }>

/** What was found at a machine that came onto a site. */
export type EnterInspection = Sparse<{
  checkImages: InspectionPhoto[]
  extraFeeList: InspectionFee[]
  remark: string
}>

/** What was found at a machine that is to leave one. */
export type ExitInspection = Sparse<{
  files: InspectionPhoto[]
  feeItems: InspectionFee[]
  remark: string
  /** The machine has left: nothing can be changed any more. */
  isExit: boolean
}>

/** The vehicles that bring an entry's machines. */
export type TransportDetail = Sparse<{
  transportWorkOrderList: NoticeVehicle[]
  totalTransportCount: number
  finishedTransportCount: number
}>

/** An entry's machines that come without the platform's vehicles. */
export type NoticeDeviceDetail = Sparse<{ noticeTicketOrderDevices: NoticeGroup[] }>

/** Whether a machine belongs to what is being inspected, and where its findings go. */
export type BelongCheck = Sparse<{ checkFlag: boolean; checkRecordId: Id }>

/** A machine that is to leave; without an id a place that still waits for one. */
export type ExitCheckDevice = Pick<
  NoticeDeviceInstance,
  'deviceInstanceId' | 'selfNo' | 'qrcodeNo' | 'factoryNo' | 'checking'
> &
  Sparse<{
    deviceNo: string
    sellItemId: Id
    /** "CHECK" once it was inspected. */
    status: string
    exitCheckResultErrNum: number
  }>

/** So many machines of one type that are to leave. */
export type ExitCheckLine = Sparse<{
  sellItemId: Id
  sellItemName: string
  requireCount: number
  checkCount: number
  list: ExitCheckDevice[]
}>
