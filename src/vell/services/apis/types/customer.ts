import type { AddressRecord, Amount, FileRecord, Id, Sparse, Tag } from './shared'

/** A customer's contact person, with the companies behind. */
export type CustomerRecord = Sparse<{
  id: Id
  name: string
  phone: string
  idCardNo: string
  /** The identity card: `type` "FRONT" or "BACK". */
  merchantCustomerFileVOList: (FileRecord & { type?: string | null })[]
  /** "VERIFIED": the identity is proved. */
  authStatus: string
  authStatusDesc: string
  dishonestFlag: boolean
  dishonestToast: string
  contactAddress: AddressRecord
  /** 1 a key customer, 2 not. */
  keyCustomer: number
  generalContractor: boolean
  customerType: string
  customerTypeDesc: string
  customerSource: string
  customerSourceDesc: string
  sourceType: number
  salesBdId: Id
  salesBdName: string
  platformSalesBdMaintain: boolean
  tags: Tag[]
  creditRating: string
  enterpriseList: EnterpriseRecord[]
  enterpriseSubjects: Sparse<{ enterpriseName: string; authStatus: number }>[]
  customerSignSubjectVO: SignSubjects
  updateTime: string
}>

/** A company. The remote register names `legalPerson` and the credit code `operName` and `creditNo`. */
export type EnterpriseRecord = Sparse<{
  id: Id
  name: string
  legalPerson: string
  unifiedSocialCreditCode: string
  operName: string
  creditNo: string
  customerPictureFile: FileRecord
}>

export type SignSubjects = Sparse<{
  enterpriseSubjectList: SignSubject[]
  personalSubjectList: SignSubject[]
}>

/** Who signs for the customer. */
export type SignSubject = Sparse<{
  id: Id
  /** A company's id in the register of enterprises. */
  identityId: Id
  name: string
  authTypeDesc: string
  /** 1 unverified, 2 verified, 3 expired, 4 expiring, 5 being verified. */
  authStatusEnum: number
  authNotice: string
  authExpireTime: string
  taxpayerQualificationType: number
  taxpayerQualificationTypeDesc: string
  authorizeProjects: Sparse<{
    projectId: Id
    projectName: string
    exps: Sparse<{ expStart: string; expEnd: string }>[]
    expWarn: boolean
    expWarnContent: string
  }>[]
}>

/** A filter that the server offers for a list. */
export type QueryCondition = Sparse<{
  parameterName: string
  name: string
  multiSelect: boolean
  optionalValues: Sparse<{ id: Id; name: string }>[]
}>

export type CreditRatingTerms = Sparse<{
  contractSigningRule: string
  settlementRule: string
  billNotSignedBackLimit: string
  latePaymentRule: string
  otherRule: string
}>

/** What a save wants to tell the user. */
export type SaveAdvice = Sparse<{ toastFlag: boolean; toastContent: string }>

/** Whom to ask for the money that a customer owes. */
export type CollectionObject = Sparse<{
  id: Id
  name: string
  phone: string
  job: string
  jobDesc: string
  jobOther: string
  signatoryFlag: boolean
  customerId: Id
}>

export type CustomerHistory = Sparse<{
  orderNum: number
  gmv: Amount
  bdOwningPeriods: Sparse<{ salesBdName: string; timePeriod: string }>[]
  timeNodes: Sparse<{ title: string; time: string }>[]
}>

/** What was read off a photo of an identity card. */
export type IdCardReading = Sparse<{
  ocrRecognizeResult: boolean
  identityCardFrontInfo: Sparse<{ name: string; idCardNum: string; idCardAddress: string }>
  identityCardBackInfo: Sparse<{ expired: boolean }>
}>

/** What was read off a photo of a business licence. */
export type LicenceReading = Sparse<{
  ocrRecognizeResult: boolean
  creditCode: string
  enterpriseName: string
}>

/** Somebody who may act for the lessee on an order. */
export type Authorizer = Sparse<{
  id: Id
  authorizerName: string
  authorizerIdNumber: string
  authorizerPhone: string
  /** The customer's own signer. */
  signatoryFlag: boolean
  /** On an order: signs its contract. */
  contractSignerFlag: boolean
  /** Name and identity number belong together; only such a person can be chosen. */
  checkFlag: boolean
  /** Whose record the person belongs to. */
  customerId: Id
  /** Set by the app: chosen from a list. */
  checked: boolean
}>

/** A warning about a customer's permission to sign for his company on a site. */
export type EnterpriseWarning = Sparse<{
  expWarn: boolean
  expWarnContent: string
  merchantCustomerId: Id
  merchantCustomerName: string
  enterpriseId: Id
  enterpriseName: string
  /** The projects for which he may act, in the form of `SignSubject`. */
  authorizeProjects: NonNullable<SignSubject['authorizeProjects']>
}>
