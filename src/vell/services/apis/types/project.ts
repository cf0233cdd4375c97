import type { AddressRecord, Amount, Id, Sparse, Tag } from './shared'

/** A customer's construction site. */
export type ProjectRecord = Sparse<{
  id: Id
  projectName: string
  areaAddress: AddressRecord
  projectType: string
  projectTypeDesc: string
  buildingCategory: string
  buildingCategoryDesc: string
  buildingCategoryIcon: number
  constructionStage: string
  constructionStageDesc: string
  ownerType: string
  ownerTypeDesc: string
  generalContractorType: string
  generalContractorTypeDesc: string
  /** 1: a key project. */
  markStatus: number
  tagList: Tag[]
  /** Too far from the store's warehouse to work with. */
  outOfWarehouseDistance: boolean
  merchantId: Id
  storeId: Id
  whetherHasAddress: boolean
}>

/** A project with money still to collect. */
export type ReceivableProject = Sparse<{
  projectId: Id
  projectName: string
  areaAddress: AddressRecord
  amount2Pay: Amount
  amount2Overdue: Amount
  customerId: Id
  merchantSignSubjectId: Id
}>

export type ProjectFigures = Sparse<{
  projectNum: number
  totalAmount2Pay: Amount
  totalAmount: Amount
  overdueAmount: Amount
  contractSignedAmount: Amount
  contractUnsignedAmount: Amount
}>
