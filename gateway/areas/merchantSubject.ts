import { Apis } from '@/services/apis'
import type { EnterpriseSubject, EntryContract } from '@/services/apis/types'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { enterprises } from '../seed/customers'
import {
  entryContracts,
  merchantSubjects,
  taxpayerKinds,
  type MerchantSubject,
} from '../seed/merchantSubjects'
import { merchants } from '../seed/merchants'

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

on(Apis.merchant.enterprise.create, (call) => {
  const { id: enterpriseId, name, taxpayerKind } = call.record(enterprises, 'enterpriseId', '请选择企业')
  if (call.list(merchantSubjects).some((own) => own.enterpriseId === enterpriseId)) {
    throw new Refusal(400, '该企业主体已存在，请勿重复添加')
  }
  const { id: merchantId } = call.merchant
  merchantSubjects.add({ merchantId, enterpriseId, name, taxpayerKind, address: call.need('address') })
  return null
})

on(Apis.merchant.contract.detail, (call): EntryContract => {
  const { id, merchantId, isSigned, bankAccount, headBankName, bankName, ...contract } = call.record(
    entryContracts,
    'contractId',
  )
  const { provinceName, cityName } = merchants.get(merchantId).place
  const paper = '商户入驻合同.pdf'
  return {
    id,
    ...contract,
    lesseeSettlementBankAccount: {
      bankAccount,
      headBankName,
      bankName,
      bankProvinceName: provinceName,
      bankCityName: cityName,
    },
    attachments: isSigned
      ? [{ fileName: paper, extension: '.pdf', url: call.address(`/papers/${paper}`) }]
      : [],
  }
})
