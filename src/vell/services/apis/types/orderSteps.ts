import type { DefeatReason } from './sales'
import type { Amount, Id, Sparse } from './shared'

/** With `toastFlag` nothing was saved: the user has to read the text first. */
export type OrderSaveReply = Sparse<{ toastFlag: boolean; toastContent: string }>

export type OrderCreateReply = OrderSaveReply &
  Sparse<{
    orderId: Id
    orderCode: string
    contractId: Id
    contractCode: string
    lessorName: string
    lesseeName: string
  }>

/** Why an order is cancelled: reasons under their groups. */
export type CancelReasonGroup = Sparse<{ id: Id; name: string; children: Omit<DefeatReason, 'pid'>[] }>

/** Whether a person may sign for the enterprise for the time being, and why not. */
export type StageSigningCheck = Sparse<{ allowed: boolean; toast: string }>

/** The merchant is about to run out of electronic signatures. */
export type QuotaReminder = Sparse<{ toastFlag: boolean; toastContent: string }>

export type EnterpriseSuggestion = Sparse<{
  id: Id
  name: string
  unifiedSocialCreditCode: string
  legalPerson: string
}>

/** Names the approval that has been started. */
export type StartedApproval = Sparse<{ approveTaskId: Id; processInstanceId: Id }>

/** What can still be changed in a contract. */
export type EditableContract = Sparse<{
  contractId: Id
  /** Days after the settlement within which the invoice comes. */
  invoiceLimitDay: Amount
  specialContents: string
  /** 3: no invoice. */
  invoiceType: number
  devices: Sparse<{ id: Id; skuDisplayName: string; num: number; otherAccessories: string }>[]
}>
