import { namedFiles } from '@/components/business/order/orderButtons'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconContractExpired } from '@/kit/icons/IconContractExpired'
import { Page } from '@/kit/Page'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'

const Heading = ({ children }: { children: string }) => (
  <Title role="heading" style="min-height-48">
    {children}
  </Title>
)

const look = <Text style="text-14 text-primary">查看</Text>

/** The contract of an excavator merchant's order, with its files. */
export default function ContractDetail({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/contract-page'>) {
  const { contractId } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.excavator.contract.detail, {
    query: { contractId },
    refreshOnWindowFocus: true,
  })
  if (!data) return waitingPage({ phase, retry: refresh })

  const files = namedFiles(data.attachments)
  const openFile = (index: number) => navigation.navigate('/attachment-viewer', { value: files, index })
  const open = (name: 'subject-page' | 'settlement-term-page') => () =>
    navigation.push(`/league-order/detail/${name}`, { detailData: data })
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card type="rows">
          <Heading>基本信息</Heading>
          <Row label="合同创建人">{data.salesName || '-'}</Row>
          <Row label="主体信息" onPress={open('subject-page')}>
            {look}
          </Row>
          <Row label="订单状态">{data.statusDesc || '-'}</Row>
          <Row label="签署方式">{data.signMethodDesc || '-'}</Row>
          <Row label="合同类型">{data.contractTypeDesc || '-'}</Row>
          <Row label="归档状态">{data.archiveStatusDesc || '-'}</Row>
        </Card>
        {numberOf(data.expiredFlag) === 1 ? (
          <IconContractExpired
            aria-label="合同已过期"
            width={44}
            height={44}
            style={css('absolute top-14 right-16')}
          />
        ) : null}
        <Card type="rows">
          <Heading>结算信息</Heading>
          <Row label="结算条款" onPress={open('settlement-term-page')}>
            {look}
          </Row>
          <Row label="租赁订单-合同" onPress={files.length ? () => openFile(0) : undefined}>
            {files.length ? look : '-'}
          </Row>
        </Card>
        {files.length ? (
          <Card type="rows">
            <Heading>合同文件</Heading>
            {files.map(({ fileName }, index) => (
              <Row key={index} label={fileName} onPress={() => openFile(index)} />
            ))}
          </Card>
        ) : null}
      </ScrollArea>
    </Page>
  )
}
