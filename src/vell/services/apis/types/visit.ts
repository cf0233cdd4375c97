import type { AddressRecord, FileRecord, Id, Sparse } from './shared'

/** A call on a customer or at a site, as the staff record it. */
export type VisitRecord = Sparse<{
  id: Id
  /** "VISIT" a member of staff alone, "AC_VISIT" together with a manager. */
  visitType: string
  visitTime: string
  creator: string
  salesBdId: Id
  salesBdName: string
  /** "CUSTOMER" or "PROJECT". */
  visitObjectType: string
  visitObjectId: Id
  visitObjectName: string
  visitAddress: AddressRecord
  /** Where the staff checked in. */
  clockInAddress: string
  photos: FileRecord[]
  purposes: VisitPurpose[]
}>

export type VisitPurpose = Sparse<{
  code: string
  name: string
  content: string
  foundCustomerIds: Id[]
  /** The answers, one of the two by what was visited. */
  customerContent: object
  projectContent: object
}>
