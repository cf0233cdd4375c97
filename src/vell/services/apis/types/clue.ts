import type { constants } from '@/services/constants'
import type { DemandLine } from './demand'
import type { AddressRecord, Amount, Id, Sparse } from './shared'

export type ClueStatus = keyof typeof constants.clue.status
export type ClueTransferStatus = keyof typeof constants.clue.transfer.status

/** One of the two stores between which a lead is transferred. */
export type ClueParty = Sparse<{
  storeName: string
  salesBdName: string
  salesBdPhone: string
  /** How far the receiver has come with the contract, in words. */
  signStatus: string
}>

/** A customer's demand for machines on a project, until it becomes an opportunity. */
export type ClueRecord = Sparse<{
  id: Id
  /** Once it is an opportunity it stands under no tab. */
  status: ClueStatus | 'CONVERTED'
  statusDesc: string
  transferDisplayStatus: ClueTransferStatus
  transferDisplayStatusDesc: string
  customerId: Id
  customerName: string
  customerPhone: string
  projectId: Id
  projectName: string
  projectAddress: AddressRecord
  devices: DemandLine[]
  entryDate: string
  salesBdName: string
  defeatSubName: string
  defeatCauseDesc: string
  transferInitiator: ClueParty
  transferReceiver: ClueParty
  /** "CUSTOMER": made from a customer's detail. */
  source: string
  storeId: Id
  merchantId: Id
}>

export type ClueStatusCount = Sparse<{ status: string; count: number }>

export type TransferFilter = Sparse<{ code: string; name: string }>

/** A store that can take a lead over; `distance` in kilometres from the project. */
export type TransferStore = Sparse<{
  storeId: Id
  merchantId: Id
  storeName: string
  distance: Amount
}>
