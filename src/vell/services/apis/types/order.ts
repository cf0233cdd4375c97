import type { AddressRecord, FileRecord, Id, NavTarget, Sparse } from './shared'

/** Somebody who may act for the customer on the site. */
export type OrderAuthorizer = Sparse<{
  id: Id
  authorizerName: string
  authorizerPhone: string
  authorizerIdNumber: string
  /** Signs the order itself. */
  signatoryFlag: boolean
}>

/** A row of the excavator merchant's order list. */
export type ExcavatorOrderRow = Sparse<{
  id: Id
  projectName: string
  statusDesc: string
  tenantry: string
  lessor: string
}>

/** A lease order of an excavator merchant. Most actions are addressed to its contract. */
export type ExcavatorOrder = Sparse<{
  id: Id
  contractId: Id
  status: string
  statusDesc: string
  statusPrompt: Sparse<{ content: string; button: NavTarget }>
  contractStatus: string
  lesseeId: Id
  businessId: Id
  basic: Sparse<{
    partyAName: string
    partyAContacts: string
    partyBName: string
    partyBContacts: string
    authorizers: OrderAuthorizer[]
  }>
  orderCustomerInfoVo: Sparse<{ customerType: string; nature: string }>
  construction: Sparse<{ projectName: string; projectAddr: AddressRecord }>
  /** Codes of what may be done with it now. */
  buttons: (string | null)[]
}>

export type ContractFile = FileRecord & Sparse<{ fileDesc: string; fileUrl: string }>

export type ExcavatorContract = Sparse<{
  contractId: Id
  status: string
  statusDesc: string
  attachments: ContractFile[]
}>

/** Whether a contract is complete enough to be signed, and what to say if it is not. */
export type PreSignCheck = Sparse<{ pass: boolean; toastTitle: string; toastContent: string }>

export type ApprovalProgress = Sparse<{
  appProgressDesc: string
  /** The step that it waits for. */
  progress: string
  apId: Id
  processInstanceId: Id
}>
