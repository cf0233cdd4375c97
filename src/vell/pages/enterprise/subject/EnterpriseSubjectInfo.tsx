import { InfoCard } from '@/components/business/screen/InfoCard'
import type { EnterpriseSubject, EntryContract } from '@/services/apis/types'
import { stringFormat } from '@/services/masking'

type Props = { contract: EntryContract; subject: EnterpriseSubject }

/** Who signed for the company, where its money goes and to whom invoices are made out. */
export function EnterpriseSubjectInfo({ contract, subject }: Props) {
  const bank = contract.lesseeSettlementBankAccount ?? {}
  const isSignedByLegalPerson = Number(contract.entryContractType) === 1
  return (
    <>
      <InfoCard
        title="法人信息"
        rows={[
          { label: '法人姓名', value: contract.lesseeLegalPerson },
          isSignedByLegalPerson && { label: '法人身份证号', value: contract.lesseeLegalPersonIdNumber },
          { label: '法人手机号', value: contract.lesseeLegalPersonPhone },
        ]}
      />
      {isSignedByLegalPerson ? null : (
        <InfoCard
          title="经营人信息"
          rows={[
            { label: '经营人姓名', value: contract.lesseeTransactorName },
            { label: '经营人身份证号', value: contract.lesseeTransactorIdNumber },
            { label: '经营人手机号', value: contract.lesseeTransactorPhone },
          ]}
        />
      )}
      <InfoCard
        title="收款信息"
        rows={[
          { label: '银行账号', value: stringFormat.bankAccount(bank.bankAccount) },
          { label: '银行开户行', value: bank.headBankName },
          { label: '开户行所在省市', value: `${bank.bankProvinceName ?? ''}${bank.bankCityName ?? ''}` },
          { label: '银行开户支行全称', value: bank.bankName },
        ]}
      />
      <InfoCard
        title="开票信息"
        rows={[
          { label: '开票主体', value: subject.name },
          { label: '纳税人识别号', value: subject.unifiedSocialCreditCode },
        ]}
      />
    </>
  )
}
