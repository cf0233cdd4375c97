import { InfoCard } from '@/components/business/screen/InfoCard'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'

const ENTERPRISE = 1

/** Who signs an excavator merchant's contract, and where the rent is paid to. */
export default function DetailSujectPageExcavator({
  route,
}: ScreenProps<'/league-order/detail/subject-page'>) {
  const { participant, bankAccountName, bankName, bankAccount } = route.params?.detailData ?? {}
  const { lesseeIdentityType, lesseeSignSubjectName, lessorSignSubjectName } = participant ?? {}
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          title="基本信息"
          rows={[
            { label: '客户名称', value: participant?.lesseeSignerName },
            { label: '手机号', value: participant?.lesseeSignerPhone },
            { label: '身份证号', value: participant?.lesseeSignerIdNumber },
            { label: '承租方主体', value: lesseeSignSubjectName },
            { label: '出租方主体', value: lessorSignSubjectName },
          ]}
        />
        {numberOf(lesseeIdentityType) === ENTERPRISE && lesseeSignSubjectName ? (
          <InfoCard
            title="承租方企业信息"
            rows={[
              { label: '企业名称', value: lesseeSignSubjectName },
              { label: '法定代表人', value: participant?.lesseeLegalPerson },
              { label: '统一社会信用代码', value: participant?.lesseeUnifiedSocialCreditId },
            ]}
          />
        ) : null}
        {lessorSignSubjectName ? (
          <InfoCard
            title="出租方银行账户信息"
            rows={[
              { label: '开户名', value: bankAccountName },
              { label: '开户行', value: bankName },
              { label: '银行账号', value: bankAccount },
            ]}
          />
        ) : null}
      </ScrollArea>
    </Page>
  )
}
