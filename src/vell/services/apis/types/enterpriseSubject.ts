import type { FileRecord, Id, Sparse } from './shared'

/** A company under which the merchant itself signs. */
export type EnterpriseSubject = Sparse<{
  id: Id
  name: string
  legalPerson: string
  unifiedSocialCreditCode: string
  taxNature: Id
  taxNatureDesc: string
  /** Of its office. */
  address: string
  /** The company's id in the register of enterprises. */
  enterpriseId: Id
  contractId: Id
  /** 1 not yet certified, 2 certified. */
  verificationStatus: number
}>

/** What the merchant signed with the platform in the name of a subject. */
export type EntryContract = Sparse<{
  id: Id
  /** 5: signed. */
  status: number
  /** 1: the legal person signs himself; else somebody who runs the business for the company. */
  entryContractType: number
  lesseeSignEnterpriseId: Id
  lesseeSignEnterpriseName: string
  lesseeLegalPerson: string
  lesseeLegalPersonPhone: string
  lesseeLegalPersonIdNumber: string
  lesseeTransactorName: string
  lesseeTransactorPhone: string
  lesseeTransactorIdNumber: string
  lesseeSettlementBankAccount: Sparse<{
    bankAccount: string
    headBankName: string
    bankName: string
    bankProvinceCode: Id
    bankProvinceName: string
    bankCityCode: Id
    bankCityName: string
    bankDistrictCode: Id
    bankDistrictName: string
  }>
  attachments: FileRecord[]
}>
