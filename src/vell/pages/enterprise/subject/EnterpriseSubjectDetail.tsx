import { InfoCard } from '@/components/business/screen/InfoCard'
import { Button } from '@/kit/Button'
import { RecordButton } from '@/kit/RecordButton'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { certificationOf } from './certification'
import { EnterpriseSubjectInfo } from './EnterpriseSubjectInfo'

/** A contract was written or changed: without its number the next signing would add another one. */
const changes = ['refresh:enterprise-subject-list'] as const

/** A company under which the merchant signs, with its contract and account. */
export default function EnterpriseSubjectDetail({
  navigation,
  route,
}: ScreenProps<'/enterprise/subject/detail'>) {
  const params = route.params ?? {}
  const { contractId, enterpriseId } = params
  const { merchantId } = useStore().state.userExtra ?? {}
  const contract = useRequest(Apis.merchant.contract.detail, {
    query: { contractId },
    manual: !contractId,
    reloadOn: ['refresh:enterprise-subject-detail', ...changes],
    isBeside: true,
  })
  const { data: loaded, phase } = useRequest(Apis.merchant.enterprise.detail, {
    query: { enterpriseIds: [enterpriseId], merchantId },
    manual: !enterpriseId,
    reloadOn: changes,
  })

  const subject = loaded ?? params
  const attachments = listOf(contract.data?.attachments)
  const { isCertified } = certificationOf(params)

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1">
        <InfoCard
          title="企业信息"
          rows={[
            { label: '企业名称', value: subject.name || params.name },
            {
              label: '统一社会信用代码',
              value: subject.unifiedSocialCreditCode || params.unifiedSocialCreditCode,
            },
            { label: '纳税性质', value: subject.taxNatureDesc || params.taxNatureDesc },
            { label: '详细地址', value: subject.address || params.address },
          ]}
        />
        {contract.data ? <EnterpriseSubjectInfo contract={contract.data} subject={subject} /> : null}
        {contract.phase === 'idle' ? null : (
          <EmptyStatus shape="cards" phase={contract.phase} retry={contract.refresh} />
        )}
      </ScrollArea>
      <Footer>
        {!isCertified ? (
          // The params may be older than the contract: without its number the signing would add another one.
          <RecordButton
            size="xxl"
            loading={phase === 'loading'}
            onPress={() => navigation.push('/merchant/sign', { data: subject })}
          >
            去签约
          </RecordButton>
        ) : attachments.length ? (
          <Button size="xxl" onPress={() => navigation.navigate('/file-viewer', { value: attachments })}>
            查看合同
          </Button>
        ) : null}
      </Footer>
    </Page>
  )
}
