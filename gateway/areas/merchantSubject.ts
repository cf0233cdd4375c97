import { Apis } from '@/services/apis'
import type { EnterpriseSubject, EntryContract, MerchantContractForm } from '@/services/apis/types'
import { recordIn } from '@/services/recordIn'
import { on, onCreate, type Call } from '../endpoints'
import { paperFile } from '../platform/papers'
import { Refusal } from '../refusal'
import { enterprises } from '../records/customers'
import { merchants } from '../records/merchants'
import {
  entryContracts,
  merchantSubjects,
  taxpayerKinds,
  type EntryContract as EntryContractRow,
  type MerchantSubject,
} from '../records/merchantSubjects'
import { webAddress } from '../webAddress'

const isSigned = ({ contractId }: MerchantSubject) => Boolean(entryContracts.find(contractId)?.isSigned)

/** A merchant's own subject as the app gets it. */
function subjectRecord(subject: MerchantSubject): EnterpriseSubject {
  const { enterpriseId, name, taxpayerKind, address, contractId } = subject
  const company = enterprises.get(enterpriseId)
  return {
    id: subject.id,
    enterpriseId,
    name,
    legalPerson: company.legalPerson,
    unifiedSocialCreditCode: company.creditCode,
    taxNature: taxpayerKind,
    taxNatureDesc: taxpayerKinds[taxpayerKind],
    address,
    contractId,
    verificationStatus: isSigned(subject) ? 2 : 1,
  }
}

on(Apis.merchant.enterprise.list, (call) => call.list(merchantSubjects).map(subjectRecord))

on(Apis.merchant.enterprise.detail, (call) => {
  const [enterpriseId] = call.texts('enterpriseIds')
  const subject = call.list(merchantSubjects).find((own) => own.enterpriseId === enterpriseId)
  if (!subject) throw new Refusal(404, '企业主体不存在')
  return subjectRecord(subject)
})

onCreate(Apis.merchant.enterprise.create, (call) => {
  const { id: enterpriseId, name, taxpayerKind } = call.record(enterprises, 'enterpriseId', '请选择企业')
  if (call.list(merchantSubjects).some((own) => own.enterpriseId === enterpriseId)) {
    throw new Refusal(400, '该企业主体已存在，请勿重复添加')
  }
  const { id: merchantId } = call.merchant
  merchantSubjects.add({ merchantId, enterpriseId, name, taxpayerKind, address: call.need('address') })
  return null
})

const { contract, getSignUrl, reSendSms } = Apis.merchant

const SIGNED = 5
const WAITS = 1

const subjectOf = (call: Call, { id }: EntryContractRow) =>
  call.list(merchantSubjects).find(({ contractId }) => contractId === id)

const linesOf = ({ id, lesseeLegalPerson, bankName, bankAccount }: EntryContractRow, name = '') => [
  `合同编号：${id}`,
  `入驻商户：${name}`,
  `法定代表人：${lesseeLegalPerson}`,
  `结算账户：${bankName} ${bankAccount}`,
  '一、商户在平台上出租的设备证照齐全、状态良好。',
  '二、平台按约定的周期，将租金结算至上述账户。',
]

on(contract.detail, (call): EntryContract => {
  const entry = call.record(entryContracts, 'contractId')
  const { id, merchantId, isSigned, bankAccount, headBankName, bankName, bankPlace, ...parties } = entry
  const place = bankPlace ?? merchants.get(merchantId).place
  const subject = subjectOf(call, entry)
  return {
    id,
    ...parties,
    status: isSigned ? SIGNED : WAITS,
    lesseeSignEnterpriseId: subject?.enterpriseId,
    lesseeSignEnterpriseName: subject?.name,
    lesseeSettlementBankAccount: {
      bankAccount,
      headBankName,
      bankName,
      bankProvinceCode: place.provinceCode,
      bankProvinceName: place.provinceName,
      bankCityCode: place.cityCode,
      bankCityName: place.cityName,
      bankDistrictCode: place.districtCode,
      bankDistrictName: place.districtName,
    },
    attachments: isSigned ? [paperFile(call, '商户入驻合同', { lines: linesOf(entry, subject?.name) })] : [],
  }
})

/** What the merchant wrote for the contract. Who signs himself needs nobody to run the business for him. */
function written(call: Call<keyof MerchantContractForm>) {
  const entryContractType = Number(call.need('identityType'))
  const isOperator = entryContractType !== 1
  return {
    entryContractType,
    lesseeLegalPerson: call.need('legalPersonName'),
    lesseeLegalPersonPhone: call.need('legalPersonPhone'),
    lesseeLegalPersonIdNumber: isOperator ? '' : call.need('legalPersonIdNumber'),
    lesseeTransactorName: isOperator ? call.need('identityName') : undefined,
    lesseeTransactorPhone: isOperator ? call.need('identityPhone') : undefined,
    lesseeTransactorIdNumber: isOperator ? call.need('identityCardId') : undefined,
    bankAccount: call.need('bankAccount'),
    headBankName: call.need('headBankName'),
    bankName: call.need('bankName'),
    bankPlace: recordIn(call.data.bankAddress),
  }
}

function change(call: Call<keyof MerchantContractForm>, entry: EntryContractRow) {
  if (entry.isSigned) throw new Refusal(400, '该企业主体已完成签约')
  entryContracts.update(entry, written(call))
  return entry.id
}

/** A subject has one contract: who sends it again, since the first answer got lost, changes it. */
on(contract.add, (call) => {
  const enterpriseId = call.need('lesseeSignSubjectId')
  const subject = call.list(merchantSubjects).find((own) => own.enterpriseId === enterpriseId)
  if (!subject) throw new Refusal(404, '企业主体不存在')
  const known = entryContracts.find(subject.contractId)
  if (known) return change(call, known)
  const { id } = entryContracts.add({ merchantId: subject.merchantId, isSigned: false, ...written(call) })
  merchantSubjects.update(subject, { contractId: id })
  return id
})

on(contract.edit, (call) => change(call, call.record(entryContracts, 'contractId')))

on(getSignUrl, (call) =>
  webAddress(call, `/v2/pages/common/sign?id=${call.record(entryContracts, 'contractId').id}`),
)

on(reSendSms, (call) => Boolean(call.record(entryContracts, 'contractId')))
