import type {
  EnterpriseSubject,
  EntryContract,
  Id,
  MerchantContractForm,
  PersonalCentre,
  Sparse,
} from '@/services/apis/types'

/** Who signs for the company. */
export const identity = { legalPerson: 1, operator: 2 }

export const SIGNED = 5

/** The entry contract as the merchant writes it. */
export type SignContract = Sparse<Omit<MerchantContractForm, 'contractId'> & { id: Id }>

type Account = PersonalCentre['accountInfo']

const ownerOf = (account: Account) => ({
  loginUserCardNum: account?.idCardNo,
  loginUserName: account?.realName,
})

/** What is known before anything is written. */
export const draftOf = (subject: EnterpriseSubject, account: Account): SignContract => ({
  legalPersonName: subject.legalPerson,
  bankAccountName: subject.name,
  lesseeSignSubjectId: subject.enterpriseId,
  ...ownerOf(account),
})

export function contractOf(entry: EntryContract, account: Account): SignContract {
  const bank = entry.lesseeSettlementBankAccount ?? {}
  return {
    id: entry.id,
    identityType: entry.entryContractType,
    legalPersonName: entry.lesseeLegalPerson,
    legalPersonPhone: entry.lesseeLegalPersonPhone,
    legalPersonIdNumber: entry.lesseeLegalPersonIdNumber,
    identityName: entry.lesseeTransactorName,
    identityPhone: entry.lesseeTransactorPhone,
    identityCardId: entry.lesseeTransactorIdNumber,
    bankAccountName: entry.lesseeSignEnterpriseName,
    bankAccount: bank.bankAccount,
    headBankName: bank.headBankName,
    bankName: bank.bankName,
    bankAddress: {
      provinceCode: bank.bankProvinceCode,
      provinceName: bank.bankProvinceName,
      cityCode: bank.bankCityCode,
      cityName: bank.bankCityName,
      districtCode: bank.bankDistrictCode,
      districtName: bank.bankDistrictName,
    },
    lesseeSignSubjectId: entry.lesseeSignEnterpriseId,
    attachments: entry.attachments,
    ...ownerOf(account),
  }
}

/** What to fill in once it is chosen who signs: the user is either the legal person or the operator. */
export function filledFor(
  type: unknown,
  contract: SignContract,
  phone?: string | null,
): Partial<SignContract> {
  const { loginUserCardNum, loginUserName } = contract
  return Number(type) === identity.legalPerson
    ? { legalPersonPhone: phone, identityPhone: '', legalPersonIdNumber: loginUserCardNum }
    : {
        identityPhone: phone,
        legalPersonPhone: '',
        identityName: loginUserName,
        identityCardId: loginUserCardNum,
      }
}

export const isSignedByLegalPerson = ({ identityType }: SignContract) =>
  Number(identityType) === identity.legalPerson

export const placeOfBank = ({ bankAddress }: SignContract) =>
  `${bankAddress?.provinceName ?? ''}${bankAddress?.cityName ?? ''}`
