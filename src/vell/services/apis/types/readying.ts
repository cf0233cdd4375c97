import type { FileRecord, Id, Sparse } from './shared'

/** Cleaning or checking one machine. */
export type ReorganizeTicketItem = Sparse<{
  reorganizeDetailId: Id
  /** CLEAN or CHECK */
  opType: string
  /** UN_FINISH or FINISHED */
  status: string
  /** So many things were found at fault. */
  exceptionNum: number
  checkRecordId: Id
}>

/** A machine that is made ready for its next customer. */
export type ReorganizeTicket = Sparse<{
  reorganizeTicketId: Id
  /** WAIT_DISPATCH, WAIT_HANDLE or HANDLED */
  status: string
  statusDesc: string
  /** The user is the one who makes it ready. */
  isOwner: boolean
  processorName: string
  deviceInstanceId: Id
  selfNo: string
  qrcodeNo: string
  factoryNo: string
  deviceName: string
  machineType: string
  picUrl: string
  createTime: string
  /** Why the machine is made ready: what was found at it. */
  cause: Sparse<{ text: string; remark: string; photos: FileRecord[] }>
  remainHours: number
  /** The time for it has passed. */
  remainOrDelay: boolean
  timeTaken: string
  items: ReorganizeTicketItem[]
}>

/** What is to be known before cleaning: `content` holds the steps as JSON. */
export type ReorganizePrompt = Sparse<{ confirmed: boolean; content: string }>

/** Somebody to whom a ticket can be given. */
export type ReorganizeProcessor = Sparse<{
  processorUid: Id
  name: string
  isCurrentUser: boolean
  waitHandleCount: number
}>
