import { Collection, ofMerchant, type Key } from '../store'
import { enterprises } from './customers'
import { merchantCompanies } from './merchantCompanies'
import { idCardNumber, personName, phoneNumber } from './names'
import type { Place } from './places'

/** 1 general taxpayer, 2 small-scale taxpayer */
export type TaxpayerKind = 1 | 2

export const taxpayerKinds: Record<TaxpayerKind, string> = { 1: '一般纳税人', 2: '小规模纳税人' }

/** A company in whose name a merchant signs. */
export type MerchantSubject = {
  id: Key
  merchantId: Key
  enterpriseId: Key
  name: string
  taxpayerKind: TaxpayerKind
  /** Where its office is. */
  address: string
  /** With the platform; once it is signed the subject is certified. */
  contractId?: Key
}

/** What a merchant signs with the platform when it enters. */
export type EntryContract = {
  id: Key
  merchantId: Key
  isSigned: boolean
  /** 1: the legal person signs himself, 2: somebody who runs the business for him. */
  entryContractType: number
  lesseeLegalPerson: string
  lesseeLegalPersonPhone: string
  lesseeLegalPersonIdNumber: string
  lesseeTransactorName?: string
  lesseeTransactorPhone?: string
  lesseeTransactorIdNumber?: string
  bankAccount: string
  headBankName: string
  bankName: string
  /** Where the bank is; without one in the merchant's own city. */
  bankPlace?: Partial<Place>
}

const companyOf = (merchantId: Key, name: string) =>
  enterprises.all().find((company) => company.merchantId === merchantId && company.name === name)

export const entryContracts = new Collection<EntryContract>(40001, ofMerchant, (random) =>
  merchantCompanies
    .filter(({ taxpayerKind }) => taxpayerKind === 1)
    .map(({ merchantId, name }, index) => ({
      merchantId,
      isSigned: true,
      entryContractType: index + 1,
      lesseeLegalPerson: companyOf(merchantId, name)?.legalPerson ?? '',
      lesseeLegalPersonPhone: phoneNumber(136, index + 1),
      lesseeLegalPersonIdNumber: idCardNumber(random),
      ...(index && {
        lesseeTransactorName: personName(random),
        lesseeTransactorPhone: phoneNumber(136, index + 11),
        lesseeTransactorIdNumber: idCardNumber(random),
      }),
      bankAccount: `4205${random.digits(15)}`,
      headBankName: '中国建设银行',
      bankName: '中国建设银行武汉光谷支行',
    })),
)

export const merchantSubjects = new Collection<MerchantSubject>(37001, ofMerchant, () =>
  merchantCompanies.flatMap(({ merchantId, name, taxpayerKind }) => {
    const company = companyOf(merchantId, name)
    if (!company) return []
    const contract =
      taxpayerKind === 1
        ? entryContracts.all().find((contract) => contract.merchantId === merchantId)
        : undefined
    return {
      merchantId,
      enterpriseId: company.id,
      name,
      taxpayerKind,
      address: company.place.fullAddress,
      contractId: contract?.id,
    }
  }),
)
